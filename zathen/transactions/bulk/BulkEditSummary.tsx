/*
 * Draws the head of the bulk form from a ready summary: the total, the merchants and spenders, the
 * dates, and a note on what is excluded. It computes nothing but the fallbacks, so a missing
 * amount or count reads as zero.
 */
import { StyleSheet, View } from "react-native";
import { PageAmount, StyledText, useTheme } from "~/lumbrel/src";
import { dateRange } from "../dateRange";
import type { BulkSummary } from "./useMultiTransactionDetailsData";

/** What is about to be changed, and how much is left out. */
export function BulkEditSummary({ summary }: { summary: BulkSummary }) {
  const { colors, spacing } = useTheme();
  // Amount, dates and merchants cover the editable purchases alone, and those left out are counted
  // separately below.
  const { editableTransactionsStartDate: start, editableTransactionsEndDate: end } = summary;
  // Zero or missing hides the note. The `!!` further down matters, since a bare 0 would be
  // rendered as text outside a text element, which React Native refuses. With 3, it reads
  // "Excluded transactions (3)".
  const excluded = summary.uneditableTransactionsCount;
  return (
    <View
      style={[
        styles.centred,
        { padding: spacing.spacing3x, gap: spacing.spacing1x, backgroundColor: colors.background },
      ]}
    >
      <PageAmount value={summary.editableTransactionsAmount ?? 0} />
      <StyledText.BodyMedium>
        {`${summary.editableUniqueMerchantsCount ?? 0} Merchants • ${summary.uniqueUsers?.length ?? 0} Spenders`}
      </StyledText.BodyMedium>
      <StyledText.BodyMedium testID="transaction date">{dateRange(start, end)}</StyledText.BodyMedium>
      {!!excluded && (
        <View style={[styles.centred, { paddingTop: spacing.spacing1x }]}>
          <StyledText.BodyMediumEmphasis>{`Excluded transactions (${excluded})`}</StyledText.BodyMediumEmphasis>
          <StyledText.BodySmall style={styles.explanation}>
            These transactions cannot be edited. Bulk editing is limited to transactions that are unlocked and do not
            have auto-splits pending.
          </StyledText.BodySmall>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: "center" }, explanation: { textAlign: "center" } });
