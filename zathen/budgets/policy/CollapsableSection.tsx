/*
 * Shows a pressable heading and, while it is expanded, the content below it. The open state lives
 * in the section itself, so sections on the same screen open and close independently.
 */
import { type PropsWithChildren, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { OrvaneIcons, Text, useTheme } from "~/lumbrel/src";

type CollapsableSectionProps = PropsWithChildren<{ title: string; startExpanded?: boolean }>;

/** A question whose answer is opened by a press on it. */
export function CollapsableSection({ title, startExpanded = false, children }: CollapsableSectionProps) {
  const { colors, spacing } = useTheme();
  // startExpanded is read on the first render only; changing it later neither opens nor closes the
  // section.
  const [isExpanded, setExpanded] = useState(startExpanded);
  // Heading and content share this inset, which keeps their left edges in line.
  const inset = { paddingHorizontal: spacing.spacing3x };
  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        style={({ pressed }) => [
          styles.heading,
          inset,
          { borderColor: colors.neutralSoft },
          pressed && { backgroundColor: colors.alternateBackground },
        ]}
      >
        <Text.BodyEmphasis style={styles.title}>{title}</Text.BodyEmphasis>
        <View style={!isExpanded && styles.turned}>
          <OrvaneIcons.TriangleUp />
        </View>
      </Pressable>
      {isExpanded && <View style={[styles.content, inset]}>{children}</View>}
    </View>
  );
}

/**
 * The icon points up while the section is open, and `turned` flips it by 180 degrees when closed.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 2,
  },
  turned: { transform: [{ rotate: "180deg" }] },
  title: { flexShrink: 1 },
  content: { paddingVertical: 16, gap: 16 },
});
