/*
 * Turns the description of an action into its control in the navigation bar: an icon button, a
 * text button or a menu. The type field tells the shapes apart, and the switch on it lets
 * TypeScript know which other fields are there.
 */
import type { ComponentType } from "react";
import { View } from "react-native";
import type { IconProps } from "../../foundation/icon/Drawing";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { ActionMenu, type ActionMenuItemGroup } from "../action-menu/ActionMenu";
import { MenuTriggerButton } from "../action-menu/MenuTriggerButton";
import { IconButton } from "../icon-button/IconButton";
import { BarTextButton } from "./BarTextButton";

export enum NavBarActionType {
  TextAction = "TextAction",
  IconAction = "IconAction",
  MenuAction = "MenuAction",
}

/**
 * Without onPress the button is still drawn, and a press on it calls nothing of the caller's.
 */
type PressableAction = { onPress?(): void; disabled?: boolean };

export type NavBarAction =
  | ({ type: NavBarActionType.TextAction; label: string } & PressableAction)
  | ({
      type: NavBarActionType.IconAction;
      icon: ComponentType<IconProps>;
      /**
       * Left out, the button's label falls back to "action icon".
       */
      accessibilityLabel?: string;
    } & PressableAction)
  | { type: NavBarActionType.MenuAction; actions: readonly ActionMenuItemGroup[] };

export function NavBarActionItem({ action }: { action: NavBarAction }) {
  const { spacing } = useOrvaneTheme();
  switch (action.type) {
    // Here and for the text button the press event is dropped, because an action's onPress takes
    // no arguments.
    case NavBarActionType.IconAction:
      return (
        <IconButton
          fillBackground
          accessibilityLabel={action.accessibilityLabel ?? "action icon"}
          testID="action icon"
          Icon={action.icon}
          disabled={action.disabled}
          onPress={() => action.onPress?.()}
        />
      );
    case NavBarActionType.TextAction:
      // The negative margin takes back spacing1x on the right. In TopNavigation that is as much as
      // the gap between actions and the margin of the row, so the button touches the next action
      // or, as the last one, reaches the edge of the bar.
      return (
        <View style={{ marginRight: -spacing.spacing1x }}>
          <BarTextButton
            testID="text action"
            label={action.label}
            disabled={action.disabled}
            onPress={() => action.onPress?.()}
          />
        </View>
      );
    case NavBarActionType.MenuAction:
      return <ActionMenu itemGroups={action.actions} menuTrigger={MenuTriggerButton} />;
    // The cases above cover the whole union, so only a value that the types forbid gets here, and
    // it draws nothing.
    default:
      return null;
  }
}
