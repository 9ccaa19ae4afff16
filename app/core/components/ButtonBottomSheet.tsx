import type { ComponentProps } from "react";
import { ButtonBottomSheet as Sheet } from "~/lumbrel/src/vessra/modals/ButtonBottomSheet";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

/** A menu of actions over the screen that opens it. */
export const ButtonBottomSheet = (params: Omit<ComponentProps<typeof Sheet>, "navigationDismiss">) => (
  <Sheet navigationDismiss={useCoreNavigation().goBack} {...params} />
);
