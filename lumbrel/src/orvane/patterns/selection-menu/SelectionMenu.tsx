/*
 * Unfolds a menu of choices beside its trigger when the caller's opened flag turns true, and folds
 * it when the flag turns false. Pressing the trigger, choosing or cancelling only calls back, so
 * the menu stays as it is until the caller changes the flag. The layout effect passes the flag on
 * to the overlay and measures the trigger just before showing; the phase and the frame then go to
 * PopupMenu.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Pressable, View } from "react-native";
import { platformVariant } from "~/platform/device";
import { type Frame, frameInLayer } from "~/platform/portal";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { useOverlay } from "../../../overlay/useOverlay";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { foldingTime, PopupMenu } from "../action-menu/PopupMenu";
import { SelectionMenuItem } from "./SelectionMenuItem";

/**
 * The id is both the React key and the answer to the caller, so it must be unique within a menu.
 */
export type MenuChoice = { id: string; label: string; description?: string; showDivider?: boolean };

type SelectionMenuProps = {
  items: readonly MenuChoice[];
  /**
   * The id of the checked choice; if it is left out or matches no item, none is checked.
   */
  selectedItem?: string;
  /** The caller opens and closes the menu. */
  opened: boolean;
  onItemSelected(id: string): void;
  onCancel(): void;
  /** The drawing beside which the menu unfolds. */
  trigger: ReactNode;
  onTriggerPressed(): void;
};

/** A few choices in a menu beside their field. */
export function SelectionMenu({ items, selectedItem, opened, onItemSelected, onCancel, ...props }: SelectionMenuProps) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  const { phase, show, hide } = useOverlay(foldingTime);
  const trigger = useRef<View>(null);
  // Undefined until the menu first opens. It is measured once per opening, so it doesn't follow a
  // trigger that moves while the menu is open.
  const [triggerFrame, setTriggerFrame] = useState<Frame>();
  // By the time a layout effect runs the ref is filled and the trigger has its layout, so it can
  // be measured before the menu is painted. The effect runs on mount too: a menu that starts
  // opened shows without a press, and one that starts closed calls hide.
  useLayoutEffect(() => {
    if (opened && trigger.current) {
      setTriggerFrame(frameInLayer(trigger.current));
      void show();
    } else {
      void hide();
    }
  }, [opened]);

  const isIOS = platformVariant() === "ios";
  return (
    <View testID="selection-menu" ref={trigger} style={styles.trigger}>
      {/* Fingers find it; for the keyboard and screen readers the field around it does the same. */}
      <Pressable testID="selection-menu-trigger" tabIndex={-1} onPress={props.onTriggerPressed}>
        {props.trigger}
      </Pressable>
      <PopupMenu
        phase={phase}
        trigger={triggerFrame}
        onCancel={onCancel}
        maxHeight={375}
        testID="selection-menu-options"
        style={[styles.card, isIOS && styles.iosCorners]}
      >
        {items.map((item) => (
          <PressableHighlight
            key={item.id}
            accessibilityRole="radio"
            accessibilityState={{ checked: item.id === selectedItem }}
            underlayColor={colors.interactiveBackgroundActionPressed}
            onPress={() => onItemSelected(item.id)}
            style={!isIOS && styles.androidOption}
          >
            <SelectionMenuItem {...item} isSelected={item.id === selectedItem} />
          </PressableHighlight>
        ))}
      </PopupMenu>
    </View>
  );
}

/**
 * The trigger's negative margin and equal padding cancel out for the drawing inside, which stays
 * in place while the measured box grows by spacing1x on each side.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  // Reaches to the edges of the field's box, below which the menu unfolds.
  trigger: { alignSelf: "stretch", justifyContent: "center", margin: -spacing.spacing1x, padding: spacing.spacing1x },
  card: { minWidth: 240, maxWidth: "90%", backgroundColor: colors.fillPrimary },
  iosCorners: { borderRadius: spacing.spacing1nHalf },
  androidOption: { paddingTop: spacing.spacing1x },
}));
