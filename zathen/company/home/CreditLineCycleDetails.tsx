/*
 * Shows the amount due on a credit line beside either a demand for immediate payment or a
 * countdown to the end of the billing cycle. A past-due balance takes the countdown's place, while
 * the dated note underneath depends on the payment date alone. When daysUntil gives undefined for
 * that date, both the countdown and the note are left out.
 */
import dayjs from "dayjs";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getOrdinalNumber } from "~/app/core/formatting";
import { formatUsCurrency, OrvaneIcons, StyledText, Tag, Text } from "~/lumbrel/src";
import type { CreditLine } from "../account/creditLine";
import { countOfDays, daysUntil } from "../days";

type CreditLineCycleDetailsProps = { line: CreditLine; nextPaymentDate: string | null };

/** What is due, and when the billing cycle ends. */
export function CreditLineCycleDetails({ line, nextPaymentDate }: CreditLineCycleDetailsProps) {
  const days = daysUntil(nextPaymentDate);
  // For null, dayjs returns an invalid date instead of throwing. The value is read only inside the
  // note, which is drawn only when days is defined, so keep that condition around any new use.
  const end = dayjs(nextPaymentDate);
  return (
    <>
      <View style={styles.sections}>
        <CreditLineCycleDetailsSection title="Amount due">
          <Text.AmountSummary>{formatUsCurrency(line.balanceDue)}</Text.AmountSummary>
        </CreditLineCycleDetailsSection>
        {line.balancePastDue > 0 ? (
          <CreditLineCycleDetailsSection title="Payment due">
            <Tag.Error text="Immediately" />
          </CreditLineCycleDetailsSection>
        ) : (
          days !== undefined && (
            <CreditLineCycleDetailsSection title="Billing cycle ends in">
              <Text.AmountSummary>{countOfDays(days)}</Text.AmountSummary>
            </CreditLineCycleDetailsSection>
          )
        )}
      </View>
      {days !== undefined && (
        <View style={styles.note}>
          <OrvaneIcons.Clock size={20} />
          <StyledText.BodySmallItalic style={styles.text}>
            {`On ${end.format("MMMM")} ${getOrdinalNumber(end.date())} your balance due will be calculated based on your cleared balance.`}
          </StyledText.BodySmallItalic>
        </View>
      )}
    </>
  );
}

const CreditLineCycleDetailsSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <StyledText.LabelSmall>{title}</StyledText.LabelSmall>
    {children}
  </View>
);

/**
 * Sections share the row evenly but don't shrink below their content, so they wrap when the row is
 * too narrow. The cast gets min-content past React Native's style type.
 */
const styles = StyleSheet.create({
  sections: { flexDirection: "row", flexWrap: "wrap", columnGap: 16, paddingHorizontal: 24, paddingVertical: 8 },
  section: { flex: 1, minWidth: "min-content" as "auto", alignItems: "flex-start", gap: 4 },
  note: { flexDirection: "row", gap: 8, paddingHorizontal: 24, paddingVertical: 16 },
  text: { flex: 1 },
});
