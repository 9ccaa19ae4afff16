/*
 * Shows a story's notes, a row of radio buttons for the ground behind it, and a scrolling log of
 * its actions. It keeps no state: the chosen ground and the log come in as props, and a press is
 * only reported to the parent, which passes the new ground back.
 */
import { Pressable, ScrollView, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { useTheme } from "~/lumbrel/src/theme/theme";
import type { Story } from "./stories";

/** Grounds that show which parts of a component are see-through. The plain one is the theme's own. */
export const backgrounds = { plain: undefined, warm: "hotpink", cool: "deepskyblue" };
/**
 * Taken from the keys above, so a ground added there gets its radio button and its place in the
 * type at once.
 */
export type Background = keyof typeof backgrounds;

type StoryDetailsProps = {
  story: Story;
  /**
   * Rows are keyed by their distance from the end: three actions have the keys 3, 2 and 1. When
   * one is put in front it gets 4 and the others keep theirs, even if two texts are the same.
   */
  actions: readonly string[];
  background: Background;
  onChooseBackground(background: Background): void;
};

/** What is worth knowing of a story, what it did, and the ground that it stands on. */
export function StoryDetails({ story, actions, background, onChooseBackground }: StoryDetailsProps) {
  // The plain ground has no colour of its own, so its swatch falls back to this theme's
  // background, as the canvas does.
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.panel}>
      {story.notes && <StyledText.BodySmall>{story.notes}</StyledText.BodySmall>}
      <View role="radiogroup" aria-label="Background" style={styles.backgrounds}>
        {(Object.keys(backgrounds) as Background[]).map((name) => (
          <Pressable
            key={name}
            role="radio"
            aria-checked={name === background}
            onPress={() => onChooseBackground(name)}
            style={[styles.background, name === background && styles.chosen]}
          >
            <View style={[styles.swatch, { backgroundColor: backgrounds[name] ?? colors.background }]} />
            <StyledText.LabelSmall>{name}</StyledText.LabelSmall>
          </Pressable>
        ))}
      </View>
      <ScrollView style={styles.actions} accessibilityLabel="Actions">
        {actions.length === 0 && (
          <StyledText.BodySmall color={colors.textSecondary}>
            Presses and other actions of the story appear here.
          </StyledText.BodySmall>
        )}
        {actions.map((action, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same action may come again
          <StyledText.BodySmall key={actions.length - index}>{action}</StyledText.BodySmall>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The radius of 22 is half the least height of 44, which rounds the ends of a button fully. The
 * log stops growing at 96 and scrolls from there.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  panel: {
    gap: spacing.spacing2x,
    padding: spacing.spacing2x,
    borderTopWidth: 1,
    borderTopColor: colors.rulePrimary,
    backgroundColor: colors.surfaceNavigationPaper,
  },
  backgrounds: { flexDirection: "row", gap: spacing.spacing1x },
  background: {
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacing1x,
    minHeight: 44,
    paddingHorizontal: spacing.spacing1nHalf,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.strokeSecondary,
    userSelect: "none",
  },
  chosen: { borderColor: colors.interactiveForegroundActionNormal },
  swatch: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: colors.strokeSecondary },
  actions: { maxHeight: 96 },
}));
