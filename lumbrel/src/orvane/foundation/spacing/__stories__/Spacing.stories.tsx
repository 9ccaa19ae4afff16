/*
 * Shows the steps of the spacing scale in a story, each as a gap between two blocks beside its
 * name and size. The steps are listed by direction, and Catalogue draws each through
 * renderSpacing. Sizes come from the theme at render time, so the story follows the scale.
 */
import { View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { StyledText } from "../../../patterns/styled-text/StyledText";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import type { defaultSpacingTheme } from "../spacing";

export default { title: "Orvane/foundation/Spacing" };

/**
 * Taken from the scale's keys, so a step that is renamed there no longer compiles here.
 */
type Step = keyof typeof defaultSpacingTheme;
type Spacing = { step: Step; isVertical?: boolean };

const wide: Step[] = ["spacing1x", "spacing2x", "spacing3x", "spacing4x", "spacing5x", "spacing8x", "spacing12x"];
/**
 * The wide steps with 4 and 12 added in their places. slice(1) drops spacing1x, which is already
 * listed, so the sizes run 4, 8, 12, 16 and on to 96.
 */
const high: Step[] = ["spacingHalf", "spacing1x", "spacing1nHalf", ...wide.slice(1)];

const groups: { [direction: string]: Spacing[] } = {
  horizontal: wide.map((step) => ({ step })),
  vertical: high.map((step) => ({ step, isVertical: true })),
};

/** The gap between two blocks, as large as it is on a screen. */
function SpacingListItem({ step, isVertical }: Spacing) {
  const { spacing } = useOrvaneTheme();
  const styles = useStyles();
  // Only one side shows the step. The other matches the blocks, 96 wide or 32 high, so that the
  // gap fills the room between them exactly.
  const gap = isVertical ? { height: spacing[step], width: 96 } : { width: spacing[step], height: 32 };
  return (
    <View style={styles.row}>
      <View style={[styles.drawing, !isVertical && styles.sideBySide]}>
        <View style={isVertical ? styles.blockAbove : styles.blockBeside} />
        <View style={[styles.gap, gap]} />
        <View style={isVertical ? styles.blockAbove : styles.blockBeside} />
      </View>
      <StyledText.BodyMedium style={styles.name}>
        {step} ({spacing[step]} points)
      </StyledText.BodyMedium>
    </View>
  );
}

/**
 * Kept outside the story, so that it is the same function on each render.
 */
const renderSpacing = (spacing: Spacing) => <SpacingListItem {...spacing} />;

export const _Default = () => <Catalogue groups={groups} renderItem={renderSpacing} />;

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacing2x,
    paddingHorizontal: spacing.spacing3x,
    paddingVertical: spacing.spacing1x,
  },
  name: { flexShrink: 1 },
  drawing: { width: 128, alignItems: "flex-start" },
  sideBySide: { flexDirection: "row" },
  blockBeside: { width: 16, height: 32, backgroundColor: colors.fillTertiary },
  blockAbove: { width: 96, height: 8, backgroundColor: colors.fillTertiary },
  gap: { backgroundColor: colors.interactiveForegroundActionNormal },
}));
