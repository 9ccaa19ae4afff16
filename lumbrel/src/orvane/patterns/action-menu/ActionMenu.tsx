/*
 * Draws a button and the menu that it opens. A press measures the button's frame and then shows
 * the overlay, whose phase goes through ActionMenuRenderer to the popup that places the card
 * there. Choosing a row hides the menu first and hands its action over as a callback, so that the
 * action runs once the menu has gone. Cancelling hides it without a callback.
 */
import { isFunction } from "es-toolkit";
import { type ComponentType, Fragment, type ReactNode, useRef, useState } from "react";
import { View } from "react-native";
import { platformVariant } from "~/platform/device";
import { type Frame, frameInLayer } from "~/platform/portal";
import { useExtractA11yLabel } from "../../../interaction/actionName";
import { Touchable } from "../../../interaction/Touchable";
import { useOverlay } from "../../../overlay/useOverlay";
import type { IconProps } from "../../foundation/icon/Drawing";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { Divider } from "../divider/Divider";
import { ActionMenuItem, type ActionMenuItemType } from "./ActionMenuItem";
import { ActionMenuRenderer } from "./ActionMenuRenderer";
import { foldingTime } from "./PopupMenu";

export type ActionMenuEntry = {
  /**
   * Also the row's React key, so it must be unique within its group.
   */
  text: string;
  Icon: ComponentType<IconProps>;
  /** Runs when the menu has closed. */
  onPress(): void;
  /**
   * Without a type, the row looks neutral.
   */
  type?: ActionMenuItemType;
};

/**
 * Rows are numbered from 0 in each group, so their test identifiers repeat from one group to the
 * next.
 */
export type ActionMenuItemGroup = { actionItems: readonly ActionMenuEntry[] };

type ActionMenuProps = {
  itemGroups: readonly ActionMenuItemGroup[];
  /** What opens the menu: an element, which becomes a button, or a function that draws a button of its own. */
  menuTrigger: ReactNode | ((trigger: { onPress(): void }) => ReactNode);
  testID?: string;
};

/** A menu that unfolds beside its button. */
export function ActionMenu({ itemGroups, menuTrigger, testID = "action-menu" }: ActionMenuProps) {
  const { phase, show, hide } = useOverlay(2 * foldingTime);
  // Serves twice: to measure the button, and to tell whether the menu is still mounted, as React
  // sets it to null on unmounting.
  const trigger = useRef<View>(null);
  const [triggerFrame, setTriggerFrame] = useState<Frame>();
  // Measures at each opening, because the button may have moved since the last, by scrolling for
  // instance.
  const open = () => {
    if (trigger.current) setTriggerFrame(frameInLayer(trigger.current));
    void show();
  };
  // Used for rows, so that no divider follows the last one, and for groups, where the last gets a
  // separator before it.
  const isLastOf = (list: readonly unknown[], index: number) => index === list.length - 1;
  return (
    <View testID={testID}>
      <View ref={trigger} testID="menu-trigger">
        {isFunction(menuTrigger) ? (
          menuTrigger({ onPress: open })
        ) : (
          <TriggerElement onPress={open}>{menuTrigger}</TriggerElement>
        )}
      </View>
      <ActionMenuRenderer phase={phase} trigger={triggerFrame} onCancel={() => void hide()}>
        {itemGroups.map(({ actionItems }, group) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: groups have nothing else that tells them apart
          <Fragment key={group}>
            {(group === 1 || (group > 1 && isLastOf(itemGroups, group))) && <GroupSeparator />}
            {actionItems.map((item, index) => (
              <Fragment key={item.text}>
                <ActionMenuItem
                  testID={`action-menu-item-${index}`}
                  text={item.text}
                  Icon={item.Icon}
                  type={item.type}
                  // Not once the screen with the menu has gone.
                  onPress={() => void hide(() => trigger.current && item.onPress())}
                />
                {platformVariant() === "ios" && !isLastOf(actionItems, index) && <Divider />}
              </Fragment>
            ))}
          </Fragment>
        ))}
      </ActionMenuRenderer>
    </View>
  );
}

/**
 * Makes a button of a plain element. The hit slop lets a small icon be pressed up to 10 points
 * outside its edges.
 */
function TriggerElement({ onPress, children }: { onPress(): void; children: ReactNode }) {
  // Text inside already names the button. A trigger without words, such as a lone icon, needs the
  // fixed label to have any name for screen readers.
  const hasWords = useExtractA11yLabel(children) !== undefined;
  return (
    <Touchable
      activeOpacity={0.2}
      hitSlop={10}
      accessibilityLabel={hasWords ? undefined : "More actions"}
      onPress={onPress}
    >
      {children}
    </Touchable>
  );
}

/**
 * A thin line on Android, and a band 8 points high on other platforms. ActionMenu puts it before
 * the second group and before the last, which is the same place when there are two.
 */
function GroupSeparator() {
  const { colors, spacing } = useOrvaneTheme();
  if (platformVariant() === "android") return <Divider testID="android-divider" />;
  return <View testID="ios-divider" style={{ height: spacing.spacing1x, backgroundColor: colors.rulePrimary }} />;
}
