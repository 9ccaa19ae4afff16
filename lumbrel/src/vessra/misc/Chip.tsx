/*
 * Draws a small pill with one line of text, which can be pressed as a whole, deleted by a cross,
 * both or neither. The look is worked out once from theme, mode and disabled state, and then
 * colours the border, the text and the cross alike.
 */
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { HitSlop } from "~/platform/HitSlop";
import { CloseSmallIcon } from "../../orvane/foundation/icon/icons/CloseSmallIcon";
import { Text } from "../text/Text";
import { useVessraTheme, type VessraTheme } from "../theme/vessraTheme";

type ChipProps = {
  value?: string;
  mode?: "outlined" | "filled";
  isDisabled?: boolean;
  /**
   * The cross appears only if onDeletePress is given as well.
   */
  canDelete?: boolean;
  onDeletePress?(): void;
  onPress?(): void;
  /**
   * Falls back to `value`, so it is needed only where the visible text says too little.
   */
  accessibilityLabel?: string;
  testID?: string;
};

/**
 * Filled swaps the roles of the colours: the accent becomes the surface and the theme's background
 * becomes the text. A disabled filled chip thus has neutralSubNeutral for border and surface, and
 * an outlined one has it for border and text.
 */
function lookOf({ colors }: VessraTheme, isFilled: boolean, isDisabled: boolean) {
  const accent = isDisabled ? colors.neutralSubNeutral : colors.action;
  const { background } = colors;
  return isFilled ? { accent, text: background, background: accent } : { accent, text: accent, background };
}

/** A filter that is in force, which a press opens or takes away. */
export function Chip({
  value,
  mode = "outlined",
  isDisabled = false,
  canDelete = false,
  onDeletePress,
  onPress,
  accessibilityLabel = value,
  testID,
}: ChipProps) {
  const theme = useVessraTheme();
  const look = lookOf(theme, mode === "filled", isDisabled);
  const text = (
    <Text.Caption color={look.text} numberOfLines={1} style={styles.text}>
      {value}
    </Text.Caption>
  );
  // The text and the cross are siblings rather than nested, so pressing the cross doesn't run
  // onPress too. The text's extra hit area names no right side, where the cross stands.
  return (
    <View
      testID={testID}
      style={[
        styles.pill,
        { borderColor: look.accent, backgroundColor: look.background, paddingRight: canDelete ? 4 : 10 },
      ]}
    >
      {onPress ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          disabled={isDisabled}
          onPress={onPress}
          style={styles.content}
        >
          <HitSlop by={{ top: 10, bottom: 10, left: 10 }} />
          {text}
        </TouchableOpacity>
      ) : (
        <View accessible accessibilityLabel={accessibilityLabel} style={styles.content}>
          {text}
        </View>
      )}
      {canDelete && onDeletePress && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="delete chip"
          disabled={isDisabled}
          onPress={onDeletePress}
        >
          <HitSlop by={8} />
          <CloseSmallIcon fill={look.text} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * The pill is never wider than its parent, and `content` may shrink, so a long value is cut to its
 * one line while the cross keeps its place.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    maxWidth: "100%",
    minHeight: 26,
    borderWidth: 1,
    borderRadius: 12,
    paddingLeft: 10,
    userSelect: "none",
  },
  content: { flexShrink: 1 },
  text: { paddingBottom: 2 },
});
