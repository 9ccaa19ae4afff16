/*
 * Builds a list row from one large set of props: check box, avatar, title and subtitle, badge, and
 * a value or arrow at the end, with an optional full-length text below. The props are handed on
 * whole to the parts, and each part decides whether it has anything to show. multiSelect switches
 * the row from a button to a check box, which changes its role, its tap and its first slot
 * together. Both checked and isSelected belong to the caller; the row only reports taps.
 */
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { platformVariant } from "~/platform/device";
import { movingTime } from "~/platform/motion";
import { Box } from "~/platform/plain";
import { setRole } from "~/platform/press";
import { PressableHighlight } from "../../../interaction/PressableHighlight";
import { CheckBoxRound, RoundCheck } from "../../checkbox/CheckBoxRound";
import { useVessraTheme } from "../../theme/vessraTheme";
import { ListItemAvatar, type ListItemAvatarProps } from "./ListItemAvatar";
import { ListItemBadge, type ListItemBadgeProps } from "./ListItemBadge";
import { ListItemSubtitle, type ListItemSubtitleProps } from "./ListItemSubtitle";
import { ListItemTitle, type ListItemTitleProps } from "./ListItemTitle";
import { ListItemValueOrNavArrow, type ListItemValueProps } from "./ListItemValueOrNavArrow";
import { type AvatarAlignment, NavArrowMode } from "./settings";

export type ListItemProps = Omit<ListItemAvatarProps, "alignment"> &
  ListItemTitleProps &
  ListItemSubtitleProps &
  ListItemBadgeProps &
  ListItemValueProps & {
    /** One more text below, over the whole length. */
    fullLengthSubValue?: ReactNode;
    avatarAlignment?: AvatarAlignment;
    /** For a row without an avatar among rows that have one. */
    avatarRetainMarginIfAbsent?: boolean;
    /** A tap checks the row instead of pressing it. */
    multiSelect?: boolean;
    checked?: boolean;
    /**
     * Gets the wanted new state, not the present one.
     */
    onChecked?(checked: boolean): void;
    onPress?(): void;
    onPressColor?: string;
    /**
     * Works in both modes; multiSelect changes only what a short tap does.
     */
    handleLongPress?(): void;
    delayLongPress?: number;
    hasBackgroundColor?: boolean;
    style?: StyleProp<ViewStyle>;
    customTitleStyles?: StyleProp<ViewStyle>;
    customValueStyles?: StyleProp<ViewStyle>;
    customFullLengthSubValueStyles?: StyleProp<ViewStyle>;
    /** Lets the check boxes slide in and out on iOS. */
    enableAnimation?: boolean;
  };

/**
 * Tells whether the arrow mode puts something at the row's end, so that the full-length text can
 * keep clear of it.
 */
const endsWithMark = (mode?: NavArrowMode) =>
  mode === NavArrowMode.Visible || mode === NavArrowMode.VisibleWithValue || mode === NavArrowMode.Loading;

/** The row that lists are made of. */
export function BaseListItem(props: ListItemProps) {
  const { avatar, avatarSize, multiSelect, checked = false, disabled, onPress, testID = "list item" } = props;
  const { colors } = useVessraTheme();
  // An avatar of size 24 doesn't stand in front of the titles but on the subtitle's line.
  const hasSmallAvatar = avatarSize === 24;
  const hasAvatarMargin = !!avatar || !!props.avatarRetainMarginIfAbsent;
  // ListItemAvatar knows the alignment under another name, so it is added here once for all the
  // parts.
  const parts = { ...props, alignment: props.avatarAlignment };

  // The left margin of the titles: 24 with nothing before them, 8 after an avatar, 16 where the
  // small avatar sits below the title.
  let place = styles.alone;
  if (avatar) place = hasSmallAvatar ? styles.besideSmallAvatar : styles.besideAvatar;
  // Comes last on purpose, so that it wins over the small avatar's margin too.
  if (props.avatarRetainMarginIfAbsent) place = styles.besideAvatar;

  const row = useRef<View>(null);
  // Without a list of dependencies this runs after every render, so the role follows multiSelect
  // when the list changes its mode. As a layout effect it is done before the browser paints.
  useLayoutEffect(() => setRole(row.current, multiSelect ? "checkbox" : "button"));
  // Nothing is stored here: while the caller leaves checked at false, two taps report true twice.
  const toggle = () => props.onChecked?.(!checked);
  const subtitle = <ListItemSubtitle {...parts} testID={`${testID} subtitle`} />;
  // With onPress the whole row takes the tap, and RoundCheck gets no handler of its own. Without
  // it the row has no tap handler, so CheckBoxRound is given the toggle instead.
  const mainLine = (
    <>
      <CheckBoxSlot isOpen={!!multiSelect} isAnimated={props.enableAnimation ?? true}>
        {onPress ? (
          <RoundCheck value={checked} disabled={disabled} />
        ) : (
          <CheckBoxRound value={checked} disabled={disabled} onToggle={toggle} />
        )}
      </CheckBoxSlot>
      {!hasSmallAvatar && (avatar || props.user) && <ListItemAvatar {...parts} />}
      <Box style={[styles.titles, place, props.customTitleStyles]}>
        <ListItemTitle {...parts} testID={`${testID} title`} />
        {hasSmallAvatar ? (
          <View style={styles.subtitleLine}>
            <View style={styles.smallAvatar}>
              <ListItemAvatar {...parts} />
            </View>
            <View style={styles.subtitle}>{subtitle}</View>
          </View>
        ) : (
          subtitle
        )}
      </Box>
      {props.hasBadge && <ListItemBadge {...parts} />}
      <ListItemValueOrNavArrow {...parts} style={props.customValueStyles} />
    </>
  );
  const isOneLine = !props.style && !props.fullLengthSubValue; // and needs no box around it
  // In multiSelect a tap calls toggle and never onPress, yet onPress must be given for the row to
  // take taps at all. Otherwise onPress is called without the press event. The full-length text
  // reuses ListItemSubtitle, with subtitleSoft and caption cleared so that they don't appear a
  // second time. Its right margin grows from 24 to 44 when the row is selected or ends with a
  // mark.
  return (
    <PressableHighlight
      ref={row}
      accessibilityRole="button"
      accessibilityState={multiSelect ? { checked } : undefined}
      // "Not pressed" would make a choice of rows that only lead somewhere.
      aria-pressed={(!multiSelect && props.isSelected) || undefined}
      onPress={onPress && (multiSelect ? toggle : () => onPress())}
      onLongPress={props.handleLongPress}
      delayLongPress={props.delayLongPress}
      disabled={disabled}
      underlayColor={props.onPressColor}
      style={[
        isOneLine && styles.mainLine,
        styles.row,
        props.hasBackgroundColor && { backgroundColor: colors.actionHover },
      ]}
      testID={testID}
    >
      {isOneLine ? mainLine : <Box style={[styles.mainLine, props.style]}>{mainLine}</Box>}
      {!!props.fullLengthSubValue && (
        <View
          style={[
            styles.fullLength,
            {
              marginLeft: hasAvatarMargin ? 8 : 24,
              marginRight: props.isSelected || endsWithMark(props.navArrowMode) ? 44 : 24,
            },
            props.customFullLengthSubValueStyles,
          ]}
        >
          <ListItemSubtitle
            {...parts}
            subtitle={props.fullLengthSubValue}
            subtitleSoft={undefined}
            caption={undefined}
            testID={`${testID} full length subtitle`}
          />
        </View>
      )}
    </PressableHighlight>
  );
}

type SlotProps = React.PropsWithChildren<{ isOpen: boolean; isAnimated: boolean }>;

/** The place of the check box, which opens and closes as the list changes its mode. */
const CheckBoxSlot = ({ isOpen, isAnimated, children }: SlotProps) => {
  // Only iOS slides, and only if the caller allows it; elsewhere the duration is 0.
  const slides = isAnimated && platformVariant() === "ios";
  // A closed slot that slides stays in the tree at width 0, because a CSS transition needs an
  // element that is already there to grow from 0 to 48. On closing, the box itself goes at once
  // and the empty slot shrinks.
  if (!isOpen && !slides) return null;
  return (
    <View style={[styles.slot, { width: isOpen ? 48 : 0, transitionDuration: `${slides ? movingTime(250) : 0}ms` }]}>
      {isOpen && <View style={styles.checkBox}>{children}</View>}
    </View>
  );
};

/**
 * The small avatar's margin of -16 cancels the 16 that ListItemAvatar puts on its own frame, so
 * the picture starts at the same left edge as the title above it.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 14 },
  // Where large letters leave a title no room for a word, the value goes below it.
  mainLine: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "flex-end" },
  slot: { overflow: "hidden", transitionProperty: "width" },
  checkBox: { paddingLeft: 24 },
  // For a word, and for the space behind it.
  titles: { flexGrow: 1, flexShrink: 1, flexBasis: "calc(13ch + 24px)" as "auto", justifyContent: "center" },
  alone: { marginLeft: 24 },
  besideAvatar: { marginLeft: 8 },
  besideSmallAvatar: { marginLeft: 16 },
  subtitleLine: { flexDirection: "row", alignItems: "center" },
  subtitle: { flexShrink: 1 },
  smallAvatar: { marginLeft: -16, marginRight: 4 },
  fullLength: { alignItems: "flex-end" },
});
