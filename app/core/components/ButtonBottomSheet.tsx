import type { ComponentProps } from "react";
import { ButtonBottomSheet as Sheet } from "~/lumbrel/src/vessra/modals/ButtonBottomSheet";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

export type ButtonBottomSheetParams = Omit<ComponentProps<typeof Sheet>, "navigationDismiss" | "ref">;

/** A menu of actions over the screen that opens it. */
export const ButtonBottomSheet = (params: ButtonBottomSheetParams) => (
  <Sheet navigationDismiss={useCoreNavigation().goBack} {...params} />
);
