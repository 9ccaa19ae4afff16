import { SubPageHeader as PageHeader, type SubPageHeaderProps } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { platformVariant } from "~/platform/device";
import { useIsScreenAModal } from "../navigation/useIsScreenAModal";

/** The bar at the top of a screen that was opened from another one. On iOS a modal lies below the status bar already. */
export function SubPageHeader(props: SubPageHeaderProps) {
  const isModal = useIsScreenAModal();
  return <PageHeader ignoreNotchPadding={platformVariant() === "ios" && isModal} {...props} />;
}
