/*
 * Asks for a last confirmation before a reimbursement is approved, denied, paid again or switched
 * to manual payment. The query's answer goes through effectOf, which settles the actual decision
 * and its figures in one object. The rows, the button, the request and the messages afterwards all
 * read that object, so what is shown and what is sent can't disagree about the decision.
 * useSenders holds one request for each decision, and outcomeOf and failureOf put the result into
 * words.
 */
import { StyleSheet } from "react-native";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
import { nameWithin } from "~/app/core/formatting";
import { answerOf, gql, type RequestError, useMutation, useQuery } from "~/app/core/graphql";
import type { FundReimbursementConfirmationQuery, ReimbursementCellFragment } from "~/generated/api";
import {
  ArithmeticOpType,
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButtonType,
  formatUsCurrency,
  ListItem,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { isPaidByBank } from "../reimbursement";
import {
  APPROVE_REIMBURSEMENT,
  CANCEL_REIMBURSEMENTS_ACH,
  DENY_REIMBURSEMENT,
  RESUBMIT_REIMBURSEMENTS_ACH,
} from "./decisionMutations";
import { useSeenReimbursements } from "./useSeenReimbursements";

const { APPROVE, DENY, TRY_AGAIN, PAY_MANUALLY } = ReimbursementConfirmationType;

/**
 * Reads the reimbursement, its submitter and the approver's company together. The allocation is
 * narrowed to the submitter's share of this one budget, so its first edge is the balance that the
 * approval changes.
 */
export const FUND_REIMBURSEMENT_CONFIRMATION_QUERY = gql<"FundReimbursementConfirmationQuery">`
  query FundReimbursementConfirmationQuery($reimbursementId: ID!, $userId: ID!, $budgetId: ID!) {
    reimbursement: node(id: $reimbursementId) {
      id
      ... on Reimbursement {
        amount
        fundRequestAmount
        fulfillmentType
        budget {
          id
          name
          retired
        }
        permittedActions {
          canApproveTierTwo
        }
      }
    }
    user: node(id: $userId) {
      id
      ... on User {
        displayName
        activeReimbursementBankAccount {
          id
          isActive
        }
        allocations(first: 1, budgetId: $budgetId) {
          edges {
            node {
              id
              availableFunds
            }
          }
        }
      }
    }
    currentUser {
      id
      company {
        id
        reimbursementsInfo {
          id
          achIsActive
        }
        permittedActions {
          viewBudgets
        }
      }
    }
  }
`;

type FundReimburseConfirmationProps = {
  /** As its approver has looked at it. */
  reimbursement: ReimbursementCellFragment;
  /** A payment can only be tried again as long as its submitter has an account: else it is to be paid by hand. */
  confirmationType: typeof APPROVE | typeof DENY | typeof TRY_AGAIN;
  /** The approver's comment. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm?(): void;
};

/** What the decision does, from the latest answer. */
function effectOf(data: FundReimbursementConfirmationQuery, asked: ReimbursementConfirmationType) {
  const { reimbursement, user, currentUser } = data;
  // A node can be of another type or missing; then there is no effect, and the sheet offers no
  // button.
  if (reimbursement?.__typename !== "Reimbursement" || user?.__typename !== "User") return undefined;
  const { amount, fundRequestAmount, permittedActions } = reimbursement;
  // Second-tier approval is the last word. Without it, an approval only passes the reimbursement
  // on, and the sheet speaks of a request and not of a payment.
  const isFinal = !!permittedActions?.canApproveTierTwo;
  const company = currentUser?.company;
  const hasAccount = !!user.activeReimbursementBankAccount?.isActive;
  // Three things must hold at once: the approver decides finally, the company pays by bank, and
  // the submitter has an active account.
  const paysByBank = isFinal && !!company?.reimbursementsInfo?.achIsActive && hasAccount;
  // Stays undefined if the submitter has no allocation in this budget. Zero is a real balance,
  // hence the comparisons with null further down.
  const available = user.allocations?.edges[0]?.node?.availableFunds;
  // The one place where the decision can differ from what was asked: a retry that can't go by bank
  // becomes a manual payment. Approvals and denials pass unchanged.
  const decision = asked === TRY_AGAIN && !paysByBank ? PAY_MANUALLY : asked;
  // The money for a payment that has failed left the budget with its approval.
  const funds = asked === APPROVE ? (fundRequestAmount ?? 0) : 0;
  // For an approval, left is the balance plus the funds added with it, minus the amount: with 50
  // available, 100 requested and an amount of 120, it is 50 + 100 - 120 = 30. It can be negative.
  // It is undefined if the balance is unknown, and for a denial or a retry, which show no new
  // balance.
  return {
    decision,
    amount: amount ?? 0,
    budgetName: reimbursement.budget?.name ?? "",
    lacksBudget: asked === APPROVE && !!reimbursement.budget?.retired,
    submitter: nameWithin(user.displayName),
    isFinal,
    hasAccount,
    paysByBank,
    paymentMethod: paysByBank || isPaidByBank(reimbursement) ? "ACH" : "Manual",
    funds,
    available,
    left: available == null || asked !== APPROVE ? undefined : available + funds - (amount ?? 0),
    canViewBudgets: !!company?.permittedActions?.viewBudgets,
  };
}

/**
 * Taken from the return value, so a figure added to effectOf is known to all helpers below.
 */
type Effect = NonNullable<ReturnType<typeof effectOf>>;

/** Says once more what is about to be decided, and what that does. */
export function FundReimburseConfirmationBottomSheet({
  reimbursement,
  confirmationType,
  reply = "",
  onConfirm,
}: FundReimburseConfirmationProps) {
  const { data, instead } = useQuery(FUND_REIMBURSEMENT_CONFIRMATION_QUERY, {
    variables: {
      reimbursementId: reimbursement.id,
      userId: reimbursement.user?.id ?? "",
      budgetId: reimbursement.budget?.id ?? "",
    },
    mustBeCurrent: true,
  });
  const seen = useSeenReimbursements([reimbursement]);
  const senders = useSenders(reimbursement.id, reply);
  const effect = data && effectOf(data, confirmationType);
  // Covers both the time before an answer and an answer without a usable effect. The hooks stand
  // above this return, since their order must be the same on each render.
  if (!effect) return <DecisionSheet>{instead}</DecisionSheet>;
  const { decision, paysByBank, amount } = effect;
  // True for all but a denial, so a retry and a manual payment get the look of an approval too.
  const approve = decision !== DENY;
  // The label follows the settled decision: a manual payment says so and shows no amount, an
  // approval or retry reads "Pay" if it goes by bank, and another approval reads "Approve".
  // onConfirm is passed only if the decision is the one asked for, so a retry that became a manual
  // payment doesn't report back as a retry.
  return (
    <DecisionSheet
      button={
        <DecisionButton
          type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
          label={decision === PAY_MANUALLY ? "Pay Manually" : approve ? (paysByBank ? "Pay" : "Approve") : "Deny"}
          amount={decision === PAY_MANUALLY ? undefined : amount}
          testID="fund reimbursement confirm"
          seen={seen}
          send={async () => outcomeOf(effect, await senders[decision]())}
          failure={(error) => failureOf(error, effect)}
          onDecided={decision === confirmationType ? onConfirm : undefined}
        />
      }
    >
      <Details effect={effect} approve={approve} />
      <DecisionNote note={reply} />
    </DecisionSheet>
  );
}

/**
 * Lays out the rows for each decision. A final decision gets a single total, with the balance as a
 * side note to the budget; an earlier one gets the balances as a sum.
 */
function Details({ effect, approve }: { effect: Effect; approve: boolean }) {
  const { colors } = useTheme();
  const { isFinal, funds, left } = effect;
  // Either a text or false, which leaves the second value out. Comparing with undefined keeps a
  // balance of zero visible.
  const balance = isFinal && approve && left !== undefined && `Balance ${formatUsCurrency(left)}`;
  return (
    <>
      <ListItem.Small
        title="To"
        value={effect.submitter}
        subValue={
          approve &&
          funds > 0 && (
            <StyledText.BodySmall color={colors.success}>
              {`${isFinal ? "Assign" : "Request"} ${formatUsCurrency(funds)}`}
            </StyledText.BodySmall>
          )
        }
      />
      <Divider variant={DividerVariant.INSET} />
      {effect.canViewBudgets && <ListItem.Small title="Budget" value={effect.budgetName} subValue={balance} />}
      <Divider variant={DividerVariant.INSET} isEmphasis={!approve} />
      {isFinal ? <Total effect={effect} approve={approve} /> : <Balances effect={effect} approve={approve} />}
      {effect.lacksBudget && <Hint>{retiredBudget}</Hint>}
      {isFinal && approve && effect.paysByBank && (
        <Hint>Allow 5-7 business days for employees to receive payment.</Hint>
      )}
      {effect.decision === PAY_MANUALLY && (
        <Hint>
          {effect.hasAccount
            ? "Your company doesn't pay reimbursements by bank at the moment, so this one can only be paid manually."
            : `${effect.submitter} has no linked bank account anymore, so this can only be paid manually.`}
        </Hint>
      )}
    </>
  );
}

const Hint = ({ children }: { children: string }) => (
  <StyledText.BodySmall style={styles.hint}>{children}</StyledText.BodySmall>
);

/**
 * A denial pays nothing, so it is titled "Requested" and has no payment method.
 */
const Total = ({ effect, approve }: { effect: Effect; approve: boolean }) => (
  <CurrencyInputField.Detailed
    title={approve ? "Total" : "Requested"}
    value={effect.amount}
    subtitle={approve && `Payment method: ${effect.paymentMethod}`}
    rightSubTitle
    locked
    hideSeparator
    testID="confirmation approval total"
  />
);

/** What the approval does to the money that its submitter has. An unknown balance is left out. */
function Balances({ effect: { amount, available, left }, approve }: { effect: Effect; approve: boolean }) {
  // A denial leaves the balance alone, so the amount is all there is to show.
  if (!approve) return <CurrencyInputField.Inline title="Requested" value={amount} locked hideSeparator />;
  // With the figures 50, 100 and 120 the rows read 50, minus 120, and 30. The 100 isn't among
  // them: Details shows it beside the submitter.
  return (
    <>
      {available != null && (
        <CurrencyInputField.Inline title="Previous balance" value={available} locked hideSeparator />
      )}
      <CurrencyInputField.Inline value={amount} arithmeticOpType={ArithmeticOpType.SUBTRACTION} locked hideSeparator />
      {left !== undefined && (
        <>
          <Divider variant={DividerVariant.INSET} isEmphasis />
          <CurrencyInputField.Inline title="New balance" value={left} emphasized locked hideSeparator />
        </>
      )}
    </>
  );
}

/**
 * Approving and denying return the reimbursement, while the two payment requests tell only of
 * success and so give undefined.
 */
type Answered = Pick<ReimbursementCellFragment, "amount" | "fulfillmentType"> | null | undefined;

/** Each promises what the backend tells of the reimbursement now, if it does. */
function useSenders(id: string, note: string): Record<ReimbursementConfirmationType, () => Promise<Answered>> {
  const [approve] = useMutation(APPROVE_REIMBURSEMENT);
  const [deny] = useMutation(DENY_REIMBURSEMENT);
  const [payAgain] = useMutation(RESUBMIT_REIMBURSEMENTS_ACH);
  const [cancelPayment] = useMutation(CANCEL_REIMBURSEMENTS_ACH);
  // A missing answer, null and false all throw. Otherwise send would go on to outcomeOf and
  // announce a payment that didn't change.
  const succeeded = (payload: { success: boolean | null } | null | undefined) => {
    if (!payload?.success) throw new Error("The payment stays as it was");
    return undefined;
  };
  // Keyed by decision, so the type demands a sender for each member of
  // ReimbursementConfirmationType. The comment goes along with approving and denying only. Paying
  // manually means cancelling the bank payment.
  return {
    [APPROVE]: async () => (await answerOf(approve, { id, note }))?.approveReimbursement?.reimbursement,
    [DENY]: async () => (await answerOf(deny, { id, note }))?.denyReimbursement?.reimbursement,
    [TRY_AGAIN]: async () => succeeded((await answerOf(payAgain, { reimbursementId: id }))?.resubmitReimbursementsAch),
    [PAY_MANUALLY]: async () =>
      succeeded((await answerOf(cancelPayment, { reimbursementId: id }))?.cancelReimbursementsAch),
  };
}

/**
 * The order of the checks matters: denial and manual payment are settled first, as their words
 * don't depend on the tier. A retry can't end at the isFinal line, because it remains a retry only
 * if paysByBank holds, and that includes isFinal.
 */
function outcomeOf({ decision, isFinal, ...effect }: Effect, now: Answered): string {
  // The amount in the answer wins over the one shown before; after a retry there is none, so the
  // shown one is used.
  const sum = formatUsCurrency(now?.amount ?? effect.amount);
  if (decision === DENY) return `Reimbursement was denied for ${sum}.`;
  if (decision === PAY_MANUALLY) return "Reimbursement is ready to pay.";
  if (!isFinal) return `Reimbursement was approved for ${sum}.`;
  if (decision === TRY_AGAIN) return `Payment is pending for ${sum}.`;
  // If the answer has the reimbursement, its own way of payment counts; what effectOf expected is
  // used only without it.
  if (now ? isPaidByBank(now) : effect.paysByBank) {
    return `Reimbursement was approved & payment is pending for ${sum}.`;
  }
  return `Reimbursement was approved for ${sum} & is ready to pay.`;
}

const retiredBudget = "This budget is retired. Choose another one for the reimbursement, or un-retire it.";

/**
 * Only a short budget gets a reason of its own. A retired budget is named before a lack of funds,
 * since adding money isn't what the approver has to do there. All other failures ask to try again
 * later.
 */
function failureOf({ reason }: RequestError, { lacksBudget }: Effect) {
  const shortage = lacksBudget
    ? retiredBudget
    : "There is an insufficient amount of funds in the budget to approve the reimbursement.";
  return {
    title: "Error updating request",
    message: reason === "budgetIsShort" ? shortage : "Please try again later.",
  };
}

const styles = StyleSheet.create({ hint: { paddingHorizontal: 24, paddingBottom: 16 } });
