/*
 * Shows an icon beside a sentence about the company's payments, with a link where there is
 * something to do. The company's figures are boiled down to one CaptionState, and that state picks
 * from the icon table as well as from the text table, so the two can't tell different stories. The
 * links that end some sentences look up the user's rights themselves and leave the sentence
 * standing alone where those are lacking.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import type { GetBalanceSummary } from "~/generated/api";
import { formatUsCurrency, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { countOfDays, daysUntil, formatDay } from "../days";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { DAILY_BILLING_CYCLE } from "../settings/billingCycles";
import { type CaptionState, getCaptionState } from "./captionState";
import { AUTODRAFT_TYPE } from "./paymentTexts";

type Company = NonNullable<NonNullable<GetBalanceSummary["currentUser"]>["company"]>;

/**
 * Keyed by the whole CaptionState type, as `texts` is below: a state added there fails type
 * checking until it has both an icon and a text.
 */
const icons: { [state in CaptionState]: typeof OrvaneIcons.Clock } = {
  pastDue: OrvaneIcons.FeedbackWarning,
  balanceDue: OrvaneIcons.CheckPayment,
  noBalance: OrvaneIcons.Clock,
  noBalanceAuto: OrvaneIcons.Subscription,
  autodraftPending: OrvaneIcons.Subscription,
};

/** Says what comes next, and leads to what can be done about it. */
export function BalanceSummaryCaption({ company }: { company: Company }) {
  const { colors } = useTheme();
  const { billingInfo, billingSettings, nextPaymentDate, pendingPayments } = company;
  // Undefined where the list is null or empty. Only the first entry counts, and GetBalanceSummary
  // asks for no more than one.
  const pending = pendingPayments?.edges[0]?.node;
  const { balancePastDue, balanceDue, nextDueByDate } = billingInfo ?? {};
  // Null figures count as 0, and a pending payment counts only if it is an automatic one. So with
  // a null balancePastDue, a balanceDue of 1 and a pending payment of another type, the state is
  // "balanceDue".
  const state = getCaptionState({
    balancePastDue: balancePastDue ?? 0,
    balanceDue: balanceDue ?? 0,
    hasPendingPayment: pending?.type === AUTODRAFT_TYPE,
    isAutodraft: !!billingSettings?.isAutodraft,
  });
  const cycle = billingSettings?.billingFrequency;
  const isDaily = cycle === DAILY_BILLING_CYCLE;
  const dueDay = formatDay(nextDueByDate, "MMMM D, YYYY");
  const nextDay = formatDay(nextPaymentDate, "MMMM D, YYYY");
  const days = daysUntil(nextPaymentDate);

  // The elements for all states are built on each render, so the formatters also run on amounts
  // that are absent, but only `texts[state]` is mounted. `days` is compared with undefined because
  // 0 is still a count worth telling.
  const texts: { [state in CaptionState]: ReactNode } = {
    pastDue: (
      <StyledText.BodySmallEmphasis color={colors.danger}>
        {`Payment of ${formatUsCurrency(balancePastDue)} is past due. `}
        <PaymentLink />
      </StyledText.BodySmallEmphasis>
    ),
    autodraftPending: (
      <StyledText.BodySmallItalic>
        {`Automatic payment of ${formatUsCurrency(pending?.amount)} is pending.`}
      </StyledText.BodySmallItalic>
    ),
    balanceDue: (
      <StyledText.BodySmall>
        {`Payment of ${formatUsCurrency(balanceDue)} is due${dueDay ? ` by ${dueDay}` : ""}. `}
        <PaymentLink />
      </StyledText.BodySmall>
    ),
    noBalance: (
      <StyledText.BodySmall>
        {isDaily && "Your billing cycle is set to daily. "}
        {!isDaily &&
          days !== undefined &&
          `Your ${cycle ? `${cycle} ` : ""}billing cycle ends in ${countOfDays(days)}. `}
        <PaymentSettingsLink />
      </StyledText.BodySmall>
    ),
    noBalanceAuto: (
      <StyledText.BodySmall>
        {isDaily ? "Automatic payment will occur daily." : nextDay && `Automatic payment will occur ${nextDay}.`}
      </StyledText.BodySmall>
    ),
  };
  const Icon = icons[state];
  return (
    <View style={styles.caption}>
      <Icon size={20} />
      <View style={styles.text}>{texts[state]}</View>
    </View>
  );
}

/**
 * Gives `false` where the user can't pay, which renders as nothing inside the sentence.
 */
function PaymentLink() {
  const { colors } = useTheme();
  const { canMakePayment, onAddPaymentPress } = usePaymentPortal();
  return (
    canMakePayment && (
      <StyledText.BodySmall color={colors.action} onPress={onAddPaymentPress}>
        Make a payment
      </StyledText.BodySmall>
    )
  );
}

/**
 * Stays hidden until `permittedActions` is there and grants paymentSettingsView.
 */
function PaymentSettingsLink() {
  const { colors } = useTheme();
  const { permittedActions } = usePermittedActions();
  return (
    permittedActions?.paymentSettingsView && (
      <StyledText.BodySmall color={colors.action} onPress={() => openScreen("PaymentSettingsScreen")}>
        Turn on automatic payments
      </StyledText.BodySmall>
    )
  );
}

const styles = StyleSheet.create({
  caption: { flexDirection: "row", gap: 10, paddingHorizontal: 24 },
  text: { flex: 1 },
});
