/*
 * Lays out a panel with a round mark, a title above a text, and a small preview of the receipt
 * that can be pressed. isFound picks the icon and the colour of the mark and nothing else.
 */
import { StyleSheet, View } from "react-native";
import type { PickerFile } from "~/app/core/filePicker";
import { OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { ReceiptPreview } from "./ReceiptPreview";

/**
 * The words come from the caller and aren't compared with isFound, so the caller has to keep the
 * two in agreement.
 */
type ReceiptResultProps = { file: PickerFile; isFound: boolean; title: string; text: string };

/** A receipt, and whether its purchase was found. */
export function ReceiptResult({ file, isFound, title, text }: ReceiptResultProps) {
  const { colors, spacing } = useTheme();
  const Icon = isFound ? OrvaneIcons.Transaction : OrvaneIcons.Close;
  return (
    <View style={{ padding: spacing.spacing2x, backgroundColor: colors.background }}>
      <View style={[styles.panel, { padding: spacing.spacing2x, backgroundColor: colors.alternateBackground }]}>
        <View style={[styles.mark, { backgroundColor: isFound ? colors.success : colors.danger }]}>
          <Icon size={20} fill="white" />
        </View>
        <View style={styles.texts}>
          <StyledText.BodyMediumEmphasis>{title}</StyledText.BodyMediumEmphasis>
          <StyledText.BodySmall>{text}</StyledText.BodySmall>
        </View>
        <ReceiptPreview file={file} width={56} />
      </View>
    </View>
  );
}

/**
 * The mark is a circle because its radius is half of its 32. texts takes the width that is left,
 * which keeps the preview at the right.
 */
const styles = StyleSheet.create({
  panel: { flexDirection: "row", alignItems: "center", gap: 12, borderRadius: 16 },
  mark: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 4 },
});
