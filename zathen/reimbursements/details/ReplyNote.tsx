/*
 * Renders a reply of at most two lines under the heading "Comment", with a caption if there is
 * one. An empty reply gives false, which React renders as nothing, so callers needn't check it
 * first.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "~/lumbrel/src";

/** The comment that goes with a decision. */
export const ReplyNote = ({ reply, caption }: { reply: string; caption?: string }) =>
  reply !== "" && (
    <View style={styles.note}>
      <Text.FieldLabel>Comment</Text.FieldLabel>
      <Text.FieldValueStandard numberOfLines={2} testID="reply input">
        {reply}
      </Text.FieldValueStandard>
      {caption && <Text.Caption>{caption}</Text.Caption>}
    </View>
  );

const styles = StyleSheet.create({ note: { gap: 4, paddingHorizontal: 24, paddingVertical: 16 } });
