/*
 * Draws the card above the payments, with two figures side by side. Companies that pay in advance
 * see this month's spend and the funds left; others see the current balance and the amount due,
 * with BalanceSummaryCaption below. Pressing the figures opens PaymentInfoSheet. One query feeds
 * the card and the caption, so fields that look unused here may be read there.
 */
import { StyleSheet, View } from "react-native";
import { ErrorRow, ShimmerPlaceHolder } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { formatUsCurrency, NavArrow, StyledText, Text, useTheme } from "~/lumbrel/src";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { neededAmounts } from "../account/creditLine";
import { formatDay, thisMonth } from "../days";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { BalanceSummaryCaption } from "./BalanceSummaryCaption";

/**
 * BalanceSummaryCaption derives its Company type from this query and reads `pendingPayments`, an
 * alias for at most one pending payment. The two date variables bound `spendThisMonth` and come
 * from thisMonth().
 */
export const GET_BALANCE_SUMMARY = gql<"GetBalanceSummary">`
  query GetBalanceSummary($spendDateStart: UnixTime, $spendDateEnd: UnixTime) {
    currentUser {
      id
      company {
        id
        nextPaymentDate
        billingInfo {
          id
          accruedBalance
          nextDueByDate
          balanceDue
          balancePastDue
        }
        billingSettings {
          id
          billingFrequency
          isAutodraft
        }
        pendingPayments: payments(first: 1, status: PENDING) {
          edges {
            node {
              id
              amount
              type
            }
          }
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              creditInfo {
                id
                availableBalance
              }
            }
          }
        }
        spendThisMonth: totalSpend(dateStart: $spendDateStart, dateEnd: $spendDateEnd, types: [CLEAR])
      }
    }
  }
`;

/** What the company owes, or has left where it pays in advance, with the way to more about it. */
export function PaymentsHeader() {
  const { colors } = useTheme();
  const { data, loading, refetch } = useQuery(GET_BALANCE_SUMMARY, { variables: thisMonth(), needs: neededAmounts });
  const company = data?.currentUser?.company;
  // Data at hand wins over the state of the request, so a company already loaded stays visible
  // during a refetch. Without one, the placeholder shows while loading, and afterwards a row that
  // offers to try again.
  if (!company) return loading ? placeholder : <ErrorRow what="What is due" refetch={refetch} />;

  const { billingInfo, billingSettings, spendThisMonth, companyPrograms } = company;
  const isPrepaid = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  // Programs without credit info add 0, and an overdrawn one lowers the sum: 30000, none and -5000
  // give 25000. Only a total below 0 is drawn in the danger colour; exactly 0 still counts as
  // success.
  const available = (companyPrograms?.edges ?? []).reduce(
    (sum, { node }) => sum + (node?.creditInfo?.availableBalance ?? 0),
    0,
  );
  const { accruedBalance, balanceDue, balancePastDue, nextDueByDate } = billingInfo ?? {};
  // The no-break space keeps the month and the day on one line when the note wraps.
  const dueDay = formatDay(nextDueByDate, "MMMM\u00a0D");
  // Anything past due overrides the date: a `balancePastDue` of 1500 gives "immediately" even if a
  // due day is known. With nothing past due and no date the result is empty and the note is left
  // out, as it is when `balanceDue` is 0.
  const due = (balancePastDue ?? 0) > 0 ? "immediately" : dueDay && `by ${dueDay}`;
  // The caption talks about amounts due and automatic payment, so it is left out for companies
  // that pay in advance.
  return (
    <View style={[styles.card, { borderColor: colors.neutralSoft }]}>
      <PressableHighlight
        accessibilityRole="button"
        onPress={() => openScreen("PaymentInfoSheet")}
        underlayColor={colors.actionHover}
        style={styles.row}
      >
        {isPrepaid ? (
          <>
            <Figure label="Total spent this month" amount={spendThisMonth} />
            <Figure
              label="Amount available"
              amount={available}
              color={available < 0 ? colors.danger : colors.success}
            />
          </>
        ) : (
          <>
            <Figure label="Current balance" amount={accruedBalance} />
            <Figure label="Amount due" amount={balanceDue} note={!!balanceDue && due && `Payment due ${due}`} />
          </>
        )}
        <NavArrow />
      </PressableHighlight>
      {!isPrepaid && <BalanceSummaryCaption company={company} />}
    </View>
  );
}

/**
 * `note` allows `false` so that a caller can pass the result of an `&&` chain directly.
 */
type FigureProps = { label: string; amount?: number | null; color?: string; note?: string | false };

/**
 * An absent amount shows as zero. The `!!` turns an empty note into `false`, so that no bare
 * string ends up in the View outside a text element.
 */
const Figure = ({ label, amount, color, note }: FigureProps) => (
  <View style={styles.figure}>
    <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
    <Text.AmountMain color={color}>{formatUsCurrency(amount ?? 0)}</Text.AmountMain>
    {!!note && <Text.Caption>{note}</Text.Caption>}
  </View>
);

/**
 * The cast gets "min-content" past the style types, which don't know it. Together with `flexWrap`
 * on the row, it is meant to let a figure move to the next line rather than be squeezed below the
 * width of its content.
 */
const styles = StyleSheet.create({
  card: { borderBottomWidth: 1, paddingBottom: 16 },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
  figure: { flex: 1, minWidth: "min-content" as "auto", gap: 4, alignSelf: "flex-start" },
  placeholder: { flexDirection: "row", flexWrap: "wrap", gap: 24, padding: 24 },
});

/**
 * Built once when the module loads, so it has to come after `styles`, which it reads at that
 * moment. Its two blocks and one bar mirror the two figures and the caption.
 */
const placeholder = (
  <View style={styles.placeholder}>
    <ShimmerPlaceHolder width={140} height={60} />
    <ShimmerPlaceHolder width={140} height={60} />
    <ShimmerPlaceHolder width="100%" height={20} />
  </View>
);
