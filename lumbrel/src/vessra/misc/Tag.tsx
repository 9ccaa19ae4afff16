/*
 * Draws a short text in a bordered box whose colours depend on a kind and on whether it is filled
 * or outlined. The members of Tag fix the kind and hand the rest to TagBase, which looks up colour
 * names in a table and resolves them against the current theme.
 */
import { StyleSheet, View } from "react-native";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";

/**
 * Holds names of theme colours rather than colours, so one table serves every theme. A
 * borderRadius given here wins over the caller's.
 */
type Look = { background: ColorToken; border: ColorToken; text: ColorToken; borderRadius?: number };

/**
 * `satisfies` checks each entry but keeps the exact keys, from which TagBase derives the kinds it
 * accepts. A new kind needs both a filled and an outline look.
 */
const looks = {
  primary: {
    filled: { background: "basic", border: "basic", text: "background" },
    outline: { background: "background", border: "neutralSoft", text: "basic" },
  },
  success: {
    filled: { background: "success", border: "success", text: "textWhite" },
    outline: { background: "background", border: "neutralSoft", text: "success" },
  },
  warning: {
    filled: { background: "warning", border: "warning", text: "textBlack" },
    outline: { background: "background", border: "warning", text: "basic" },
  },
  error: {
    filled: { background: "danger", border: "danger", text: "textWhite", borderRadius: 0 },
    outline: { background: "background", border: "neutralSoft", text: "danger", borderRadius: 3 },
  },
  neutral: {
    filled: { background: "neutralSoft", border: "neutralSoft", text: "basic" },
    outline: { background: "transparent", border: "neutralSoft", text: "basicSoft" },
  },
  inactive: {
    filled: { background: "inactive", border: "inactive", text: "neutralStrong" },
    outline: { background: "background", border: "inactive", text: "neutralSubNeutral" },
  },
} satisfies Record<string, { filled: Look; outline: Look }>;

type TagProps = { text?: string; outline?: boolean; borderRadius?: number; testID?: string };

function TagBase({ kind, text, outline = false, borderRadius = 3, testID }: TagProps & { kind: keyof typeof looks }) {
  const { colors } = useVessraTheme();
  // The annotation as Look is needed to read borderRadius below, as most entries in the table
  // don't have it.
  const look: Look = looks[kind][outline ? "outline" : "filled"];
  // `??` lets the radius of 0 in the filled error look stand. An outlined error tag gets 3, and
  // other kinds get the caller's radius or else 3.
  const box = {
    borderRadius: look.borderRadius ?? borderRadius,
    borderColor: colors[look.border],
    backgroundColor: colors[look.background],
  };
  return (
    <View testID={testID} style={[styles.tag, box]}>
      <Text.TagLabel color={colors[look.text]}>{text}</Text.TagLabel>
    </View>
  );
}

/** The state of a thing in a word or two. */
export const Tag = {
  // In each member `kind` comes after the spread, so nothing in the props can change it.
  Primary: (props: TagProps) => <TagBase {...props} kind="primary" />,
  Success: (props: TagProps) => <TagBase {...props} kind="success" />,
  Warning: (props: TagProps) => <TagBase {...props} kind="warning" />,
  // The radius is left out of the props because both error looks set their own, and a caller's
  // value would have no effect.
  Error: (props: Omit<TagProps, "borderRadius">) => <TagBase {...props} kind="error" />,
  Neutral: (props: TagProps) => <TagBase {...props} kind="neutral" />,
  Inactive: (props: TagProps) => <TagBase {...props} kind="inactive" />,
};

const styles = StyleSheet.create({
  tag: {
    height: "fit-content" as "auto", // large letters make it higher, and a high neighbour doesn't
    minHeight: 20,
    maxWidth: "100%",
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    paddingHorizontal: 8,
    overflow: "hidden",
  },
});
