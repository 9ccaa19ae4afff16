/*
 * Makes small bordered labels with one factory, which takes the colour tokens for background,
 * border and text and returns a component. The tokens are only names; the colours are looked up in
 * the theme when a tag renders, so tags follow a change of theme.
 */
import { StyleSheet, View } from "react-native";
import type { ColorToken } from "../../foundation/color/tokens";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import { StyledText } from "../styled-text/StyledText";

type TagProps = { label: string; testID?: string };

/**
 * The outer function runs once for each entry of Tag, the inner one is the component itself and so
 * the place where the theme hook may be called.
 */
const createTag =
  (background: ColorToken, border: ColorToken, text: ColorToken) =>
  ({ label, testID = "Tag" }: TagProps) => {
    const { colors } = useOrvaneTheme();
    const look = { backgroundColor: colors[background], borderColor: colors[border] };
    return (
      <View testID={testID} style={[styles.tag, look]}>
        <StyledText.LabelXSmallEmphasis color={colors[text]}>{label}</StyledText.LabelXSmallEmphasis>
      </View>
    );
  };

/** The state of a thing in a word or two. */
export const Tag = {
  Disabled: createTag("transparent", "strokeSecondary", "textDisabled"),
  DisabledEmphasis: createTag("fillTertiary", "transparent", "textDisabled"),
  Neutral: createTag("transparent", "strokePrimary", "textSecondary"),
  NeutralEmphasis: createTag("fillSecondary", "transparent", "textPrimary"),
  Danger: createTag("transparent", "strokePrimary", "textDanger"),
  DangerEmphasis: createTag("fillDangerInverse", "transparent", "textPrimaryInverse"),
  Success: createTag("transparent", "strokePrimary", "textSuccess"),
  SuccessEmphasis: createTag("fillSuccess", "transparent", "textPrimary"),
};

/**
 * The border is there on each tag, if only a transparent one on the emphasised kinds, so a plain
 * tag and its emphasised twin take up the same room.
 */
const styles = StyleSheet.create({
  tag: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 3,
    paddingHorizontal: 8,
    paddingTop: 1,
    paddingBottom: 3,
  },
});
