/*
 * Lays out a centred message from an optional picture, an optional title and paragraphs, and
 * leaves out the space of whatever isn't given.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "~/lumbrel/src/vessra/text/Text";

/**
 * The text of a paragraph serves as its React key, so no two paragraphs of one message may be the
 * same.
 */
type SecurityMessageProps = { picture?: ReactNode; title?: string; paragraphs: string[] };

/** What the identity check and its like have to say. */
export const SecurityMessage = ({ picture, title, paragraphs }: SecurityMessageProps) => (
  <View style={styles.message}>
    {picture && <View style={styles.picture}>{picture}</View>}
    {title && (
      <Text.Title accessibilityRole="header" style={styles.text}>
        {title}
      </Text.Title>
    )}
    {paragraphs.map((paragraph) => (
      <Text.BodyStandard key={paragraph} style={styles.text}>
        {paragraph}
      </Text.BodyStandard>
    ))}
  </View>
);

const styles = StyleSheet.create({
  message: { padding: 24, gap: 16 },
  picture: { alignItems: "center", paddingBottom: 8 },
  text: { textAlign: "center" },
});
