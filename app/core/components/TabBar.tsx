/*
 * Draws a button for each tab in a sideways scroll view and reports presses by index. Each button
 * writes its place into a ref once it is laid out, and an effect reads that ref when the selection
 * changes, to bring the selected tab into sight. The buttons are taller than the strip around
 * them, so the styles at the end depend on each other through shared heights.
 */
import { useEffect, useRef } from "react";
import { type LayoutRectangle, ScrollView, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Button } from "~/lumbrel/src/vessra/buttons/Button";
import { BadgeSize, NotificationBadge } from "~/lumbrel/src/vessra/misc/NotificationBadge";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { movingTime } from "~/platform/motion";
import type { CorvenaTabProps } from "./CorvenaTabView";

export type TabBarLook = {
  /** Of the selected tab's label. */
  alternateTextColor?: string;
  /**
   * Of the whole strip, not just of the selected tab.
   */
  alternateBackgroundColor?: string;
  /** Stands on the selected tab's label. */
  testID?: string;
};

type Props = TabBarLook & {
  /**
   * A tab's page isn't needed here. The labels also serve as React keys, so they have to differ
   * from each other.
   */
  tabs: Omit<CorvenaTabProps, "children">[];
  /**
   * The owner keeps this: a press only calls `onPress`, and the underline moves once a new index
   * comes in.
   */
  selectedIndex: number;
  onPress(index: number): void;
};

/** How much of the tab before the selected one stays in sight. */
const before = 64;

/** A thin row of labels that scrolls sideways; the selected one is underlined. */
export function TabBar({ tabs, selectedIndex, onPress, testID, alternateTextColor, alternateBackgroundColor }: Props) {
  const { colors } = useTheme();
  const styles = useStyles();
  const bar = useRef<ScrollView>(null);
  // By tab index. It is a ref because a measured place needs no new render.
  const places = useRef<LayoutRectangle[]>([]);

  // Runs for a new selection only, so other renders don't undo somebody's own scrolling.
  useEffect(() => {
    // Undefined until that tab has been laid out; the bar then stays where it is.
    const x = places.current[selectedIndex]?.x;
    // A tab at 300 is scrolled to 236, which leaves 64 of the one before it in sight. For a tab at
    // 0 the target is -64, which a browser takes as 0.
    if (x !== undefined) bar.current?.scrollTo({ x: x - before, animated: movingTime(1) > 0 });
  }, [selectedIndex]);

  return (
    <View style={[styles.strip, { backgroundColor: alternateBackgroundColor ?? colors.background }]}>
      <ScrollView ref={bar} horizontal role="tablist" showsHorizontalScrollIndicator={false} style={styles.bar}>
        {tabs.map(({ tabLabel = "", badgeCount = 0, badgeColor, testID: tabTestID }, index) => {
          const isSelected = index === selectedIndex;
          return (
            <Button
              key={tabLabel}
              accessibilityRole="tab"
              accessibilityState={{ selected: isSelected }}
              onLayout={({ nativeEvent }) => {
                // Measured from the start of the scrolled content, so `x` serves as a scroll
                // offset as it stands.
                places.current[index] = nativeEvent.layout;
              }}
              onPress={() => onPress(index)}
              style={styles.tab}
              testID={tabTestID}
            >
              {isSelected ? (
                <View testID={testID}>
                  <Text.TabLabelActive color={alternateTextColor ?? colors.vorlTabTextColorActive} numberOfLines={1}>
                    {tabLabel}
                  </Text.TabLabelActive>
                </View>
              ) : (
                <Text.TabLabelInactive numberOfLines={1}>{tabLabel}</Text.TabLabelInactive>
              )}
              {badgeCount > 0 && (
                <NotificationBadge
                  badgeSize={BadgeSize.Small}
                  badgeCount={badgeCount}
                  badgeStyle={badgeColor && { backgroundColor: badgeColor }}
                  containerStyle={styles.badge}
                />
              )}
              {isSelected && <View style={styles.underline} />}
            </Button>
          );
        })}
      </ScrollView>
    </View>
  );
}

const height = 28;
const underlineHeight = 4;
/** Makes the thin tabs large enough to touch; the page below gives way. */
const touchSlop = 8;

/**
 * The strip is 28 high but a tab is 28 + 2 * 8 = 44; the bar's negative margins take back 8 above
 * and below. `zIndex` keeps that overhang above the page that follows, which could otherwise take
 * its touches. The underline's `bottom` of 8 puts it on the strip's lower edge.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  strip: { height, zIndex: 1 },
  bar: { flexGrow: 0, marginVertical: -touchSlop },
  tab: {
    flexDirection: "row",
    height: height + 2 * touchSlop,
    paddingHorizontal: spacing.defaultMargin + 2,
    paddingBottom: underlineHeight,
  },
  badge: { marginLeft: 4, marginRight: -6 },
  underline: {
    position: "absolute",
    bottom: touchSlop,
    left: 12,
    right: 12,
    height: underlineHeight,
    backgroundColor: colors.vorlTabUnderlineColorActive,
  },
}));
