/*
 * Lays out one section of credit details: the limit with pending deposits, the usage chart, the
 * amount due with its date and, if there is one, the amount past due. It computes no sums itself,
 * so the same component serves a single program and all of them combined.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DueDateFragment } from "~/generated/api";
import { CurrencyInputField, Text, useTheme } from "~/lumbrel/src";
import { CreditLineChart } from "./CreditLineChart";
import { type CreditLine, formatPendingDepositCurrency } from "./creditLine";
import { DueByDateField } from "./DueByDateField";

type ProgramDetailsProps = {
  /**
   * Without a title the whole header is left out, and the icon with it.
   */
  title?: string;
  icon?: ReactNode;
  line: CreditLine;
  /**
   * Supplies only the date text, while the amounts come from `line`. Both must describe the same
   * program or the same whole, or a date would stand beside an amount it doesn't belong to.
   */
  billingInfo: DueDateFragment | null | undefined;
  billingSettings: Parameters<typeof DueByDateField>[0]["billingSettings"];
};

/** What one of the company's lines lends, what is owed for it and when it is due; or the same for all together. */
export function ProgramDetails({ title, icon, line, billingInfo, billingSettings }: ProgramDetailsProps) {
  const { colors } = useTheme();
  // These are cents. Pending deposits of 25_000 beside a limit of 0 read "+ $250.00 pending"; they
  // are shown next to the limit and not added to it. The row for the amount due has a separator
  // only if the row for the past due amount follows.
  const { creditLimit, pendingDeposits, balanceDue, balancePastDue } = line;
  return (
    <View style={styles.section}>
      {!!title && (
        <View style={styles.header}>
          <Text.SectionHeader accessibilityRole="header">{title}</Text.SectionHeader>
          {icon}
        </View>
      )}
      <CurrencyInputField.Detailed
        title="Credit limit"
        value={creditLimit}
        locked
        hideSeparator
        subtitle={
          pendingDeposits > 0 && (
            <Text.Caption>{`+ ${formatPendingDepositCurrency(pendingDeposits, creditLimit)} pending`}</Text.Caption>
          )
        }
        rightSubTitle
      />
      <CreditLineChart line={line} />
      <CurrencyInputField.Detailed
        title="Amount due"
        value={balanceDue}
        locked
        hideSeparator={balancePastDue <= 0}
        subtitle={<DueByDateField billingInfo={billingInfo} billingSettings={billingSettings} />}
        rightSubTitle
      />
      {balancePastDue > 0 && (
        <CurrencyInputField.Inline
          title="Amount past due"
          value={balancePastDue}
          textColor={colors.vorlSplitBarChartColorDanger}
          locked
          hideSeparator
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingBottom: 16 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
});
