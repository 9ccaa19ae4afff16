/*
 * Draws a red mark with or without a number, wrapped in a view that reads out as an image with a
 * label. The size picks both the height and the text component, and a size without a text
 * component becomes a bare dot.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

export const BadgeSize = { Micro: "MICRO", Small: "SMALL", Large: "LARGE" } as const;
export type BadgeSize = (typeof BadgeSize)[keyof typeof BadgeSize];

const heights: Record<BadgeSize, number> = { MICRO: 8, SMALL: 18, LARGE: 24 };

/**
 * Without a size the result is undefined, and the badge then draws its labelled wrapper with
 * nothing inside.
 */
export const getBadgeSize = (size?: BadgeSize): number | undefined => size && heights[size];

/**
 * MICRO has no text component, which also leaves out the horizontal padding, so the dot stays 8 by
 * 8.
 */
const labels = { MICRO: undefined, SMALL: Text.Caption, LARGE: Text.FieldValueSub };

type NotificationBadgeProps = {
  badgeSize?: BadgeSize;
  /**
   * Numbers above 99 show as "99+", so 99 stays "99" and 100 doesn't. Text that isn't a number
   * compares as NaN and is shown as it is. The accessibility label keeps the full count.
   */
  badgeCount?: number | string;
  badgeStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** How many things wait behind what it stands on; as a `Micro` dot only that there are some. */
export function NotificationBadge({ badgeSize, badgeCount, badgeStyle, containerStyle }: NotificationBadgeProps) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  // The height doubles as least width, with half of it as radius: a SMALL badge is a circle of 18
  // that widens into a pill for longer text.
  const height = getBadgeSize(badgeSize);
  const Label = badgeSize && labels[badgeSize];
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${badgeCount ?? ""} actionable alerts`.trim()}
      testID={`notification badge - ${badgeSize}`}
      style={containerStyle}
    >
      {!!height && (
        <View
          style={[
            styles.badge,
            { height, minWidth: height, borderRadius: height / 2, paddingHorizontal: Label && 4 },
            badgeStyle,
          ]}
        >
          {Label && <Label color={colors.textWhite}>{Number(badgeCount) > 99 ? "99+" : badgeCount}</Label>}
        </View>
      )}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors }) => ({
  badge: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.background,
    backgroundColor: colors.danger,
  },
}));
