/*
 * Draws a title, with an optional icon before it, above a line of text. The type adds either the
 * card's or the band's style to a shared padded box. The styles follow the theme through a hook,
 * so they are fetched inside the component on each render.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";

export const ContextualBannerType = { GRAY: "gray", WHITE: "white" } as const;
export type ContextualBannerType = (typeof ContextualBannerType)[keyof typeof ContextualBannerType];

/**
 * All are optional, but only a missing icon leaves its holder out; the title and text elements are
 * rendered even when empty.
 */
type Props = { type?: ContextualBannerType; icon?: ReactNode; title?: string; text?: string };

/** A message that stands in its place: on a white card, or on a grey band. */
export function ContextualBanner({ type = ContextualBannerType.WHITE, icon, title, text }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.box, type === ContextualBannerType.WHITE ? styles.card : styles.band]}>
      <View style={styles.row}>
        {icon ? <View style={styles.icon}>{icon}</View> : null}
        <Text.FieldValueMain style={styles.title}>{title}</Text.FieldValueMain>
      </View>
      <Text.FieldValueSub>{text}</Text.FieldValueSub>
    </View>
  );
}

/**
 * Only the card has side margins, so the band reaches as far as its parent allows. The title may
 * shrink, so a long one wraps beside the icon instead of running out of the row.
 */
const useStyles = createVessraThemedStyles(({ colors, spacing }) => ({
  box: { padding: spacing.defaultMargin },
  card: {
    marginHorizontal: spacing.defaultMargin,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.neutralSoft,
    backgroundColor: colors.background,
  },
  band: { backgroundColor: colors.alternateBackground },
  row: { flexDirection: "row", alignItems: "center" },
  icon: { marginRight: 8 },
  title: { flexShrink: 1 },
}));
