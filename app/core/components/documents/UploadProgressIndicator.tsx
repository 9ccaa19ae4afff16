/*
 * Draws an upload's progress as a bar behind a percentage, or behind a spinner while nothing is
 * sent yet.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { thumbnailDimensions } from "./Document";

interface Props {
  /** 0 to 100 */
  progress?: number;
  /** Nothing is sent yet. */
  loading?: boolean;
}

/** Takes a thumbnail's place and fills from the bottom while its document is uploaded. */
export function UploadProgressIndicator({ progress = 0, loading }: Props) {
  const { colors } = useTheme();
  // Truncated and not rounded, so 99.9 reads 99% and 100% appears only when progress has reached
  // 100.
  const percent = Math.trunc(progress);
  // The bar uses the untruncated value: at 50 it is 50 * 74.87 / 100 = 37.435 high, half of the
  // thumbnail.
  const height = (progress * thumbnailDimensions.height) / 100;
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Uploading"
      accessibilityValue={loading ? undefined : { min: 0, max: 100, now: percent }}
      style={[styles.box, { backgroundColor: colors.background }]}
    >
      <View style={[styles.bar, { height, backgroundColor: colors.actionSoft }]} />
      {loading ? <LoadingIndicator size="small" /> : <Text.Badge color={colors.basic}>{percent}%</Text.Badge>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...thumbnailDimensions, alignItems: "center", justifyContent: "center" },
  bar: { position: "absolute", bottom: 0, width: "100%" },
});
