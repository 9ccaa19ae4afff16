/*
 * Draws a ready-made menu button, with the dots lying on iOS and upright elsewhere.
 */
import { platformVariant } from "~/platform/device";
import { MoreHorizontalIcon } from "../../foundation/icon/icons/MoreHorizontalIcon";
import { MoreVerticalIcon } from "../../foundation/icon/icons/MoreVerticalIcon";
import { IconButton } from "../icon-button/IconButton";

/**
 * Fits menuTrigger as it is. ActionMenu calls it as a plain function, not as a component.
 */
export const MenuTriggerButton = ({ onPress }: { onPress(): void }) => (
  <IconButton
    fillBackground
    accessibilityLabel="menu action icon"
    testID="menu-button-item"
    Icon={platformVariant() === "ios" ? MoreHorizontalIcon : MoreVerticalIcon}
    onPress={onPress}
  />
);
