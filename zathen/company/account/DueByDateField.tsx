/*
 * Tells when a balance must be paid, as "Due immediately", as a date, or not at all if no date is
 * known. With billing settings given, a help button beside the date opens an alert that names the
 * billing cycle and the days left to pay on time. The fragment carries the fields that the date
 * needs, so queries elsewhere include it.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { gql } from "~/app/core/graphql";
import type { DueDateFragment } from "~/generated/api";
import { OrvaneIcons, Text, useTheme } from "~/lumbrel/src";
import { formatDay } from "../days";
import { BillingCycleDescriptionLowerCase, NET25_BILLING_CYCLE } from "../settings/billingCycles";

export const DUE_DATE_FRAGMENT = gql<"DueDateFragment">`
  fragment DueDateFragment on BillingInfo {
    id
    balancePastDue
    nextDueByDate
  }
`;

/**
 * Taken from the parameter of the describing function, so the two can't drift apart.
 */
type Cycle = Parameters<typeof BillingCycleDescriptionLowerCase>[0];

type DueByDateFieldProps = {
  /** Of one line, or of the whole company. */
  billingInfo: DueDateFragment | null | undefined;
  /** With it a button explains the date. */
  billingSettings?: Cycle | null;
};

/** How many days somebody has to pay a bill. */
export const gracePeriodOf = (cycle: Cycle | null | undefined): number =>
  cycle?.billingFrequency === NET25_BILLING_CYCLE ? 25 : 5;

/** By when a balance is to be paid. */
export function DueByDateField({ billingInfo, billingSettings }: DueByDateFieldProps) {
  // Any amount past due wins over the next date, which would otherwise suggest that there is still
  // time. A missing balance counts as 0.
  const isDueImmediately = (billingInfo?.balancePastDue ?? 0) > 0;
  const day = formatDay(billingInfo?.nextDueByDate, "M/DD/YYYY");
  if (isDueImmediately) return <Text.Caption>Due immediately</Text.Caption>;
  // formatDay gives undefined for a missing or invalid date, and then the help button goes too,
  // having no date to explain.
  if (!day) return null;
  return (
    <View style={styles.row}>
      <Text.Caption>{`Due by ${day}`}</Text.Caption>
      {billingSettings && <DueByFieldInfoButton billingSettings={billingSettings} />}
    </View>
  );
}

function DueByFieldInfoButton({ billingSettings }: { billingSettings: Cycle }) {
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  // The number of days depends on the frequency alone: 25 for the NET25 cycle and 5 for every
  // other one.
  const explain = () =>
    showCriticalAlert({
      title: `You're billed ${BillingCycleDescriptionLowerCase(billingSettings)}`,
      message: `You have ${gracePeriodOf(billingSettings)} days to make an\non-time payment.`,
    });
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="About the due date" hitSlop={12} onPress={explain}>
      <OrvaneIcons.Help size={18} fill={colors.iconSecondary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 4 } });
