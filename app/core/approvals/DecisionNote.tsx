/*
 * Shows a labelled text of at most two lines with an optional caption, and nothing at all when the
 * text is missing or empty.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "~/lumbrel/src/vessra/text/Text";

/**
 * `note` decides for all three: without it the label and the caption stay away too.
 */
type DecisionNoteProps = { label?: string; note?: string; caption?: string };

/** What goes to the others with a decision, if anything does. */
export const DecisionNote = ({ label = "Comment", note, caption }: DecisionNoteProps) =>
  !!note && (
    <View style={styles.note}>
      <Text.FieldLabel>{label}</Text.FieldLabel>
      <Text.FieldValueStandard numberOfLines={2} testID="reply input">
        {note}
      </Text.FieldValueStandard>
      {caption && <Text.Caption>{caption}</Text.Caption>}
    </View>
  );

const styles = StyleSheet.create({ note: { gap: 4, paddingHorizontal: 24, paddingVertical: 16 } });
