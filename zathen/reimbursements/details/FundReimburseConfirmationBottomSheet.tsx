import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { DecisionButton, DecisionNote, DecisionSheet } from "~/app/core/approvals";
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
import { APPROVE_REIMBURSEMENT, DENY_REIMBURSEMENT, RESUBMIT_REIMBURSEMENTS_ACH } from "./decisionMutations";
import { useSeen } from "./useSeenCheck";

const { APPROVE, DENY, TRY_AGAIN } = ReimbursementConfirmationType;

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

type SingleDecision = typeof APPROVE | typeof DENY | typeof TRY_AGAIN;

type FundReimburseConfirmationProps = {
  /** As its approver has looked at it. */
  reimbursement: ReimbursementCellFragment;
  confirmationType: SingleDecision;
  /** The approver's comment. */
  reply?: string;
  /** It is decided, and the sheet has gone. */
  onConfirm?(): void;
};

/** What the decision does, from the latest answer. */
function effectOf(data: FundReimbursementConfirmationQuery) {
  const { reimbursement, user, currentUser } = data;
  if (reimbursement?.__typename !== "Reimbursement" || user?.__typename !== "User") return undefined;
  const { amount, fundRequestAmount, permittedActions } = reimbursement;
  const isFinal = !!permittedActions?.canApproveTierTwo;
  const company = currentUser?.company;
  const paysByBank =
    isFinal && !!company?.reimbursementsInfo?.achIsActive && !!user.activeReimbursementBankAccount?.isActive;
  const available = user.allocations?.edges[0]?.node?.availableFunds;
  return {
    amount: amount ?? 0,
    budgetName: reimbursement.budget?.name ?? "",
    submitter: user.displayName ?? "",
    isFinal,
    paysByBank,
    paymentMethod: paysByBank || isPaidByBank(reimbursement) ? "ACH" : "Manual",
    funds: fundRequestAmount ?? 0,
    available,
    left: available == null ? undefined : available + (fundRequestAmount ?? 0) - (amount ?? 0),
    canViewBudgets: !!company?.permittedActions?.viewBudgets,
  };
}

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
  const seen = useSeen([reimbursement]);
  const send = useSend(reimbursement.id, reply)[confirmationType];
  const effect = data && effectOf(data);
  if (!effect) return <DecisionSheet>{instead}</DecisionSheet>;
  const approve = confirmationType !== DENY;
  return (
    <DecisionSheet
      button={
        <DecisionButton
          type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
          label={approve ? (effect.paysByBank ? "Pay" : "Approve") : "Deny"}
          amount={effect.amount}
          testID="fund reimbursement confirm"
          seen={seen}
          send={async () => outcomeOf(confirmationType, effect, await send())}
          failure={failureOf}
          onDecided={onConfirm}
        />
      }
    >
      <Details effect={effect} approve={approve} />
      <DecisionNote note={reply} />
    </DecisionSheet>
  );
}

function Details({ effect, approve }: { effect: Effect; approve: boolean }) {
  const { colors } = useTheme();
  const { isFinal, funds, left } = effect;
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
      {isFinal && approve && effect.paysByBank && (
        <StyledText.BodySmall style={{ paddingHorizontal: 24, paddingBottom: 16 }}>
          Allow 5-7 business days for employees to receive payment.
        </StyledText.BodySmall>
      )}
    </>
  );
}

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
  if (!approve) return <CurrencyInputField.Inline title="Requested" value={amount} locked hideSeparator />;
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

/** Each promises the amount that the backend has decided on, if it tells. */
function useSend(id: string, note: string): Record<SingleDecision, () => Promise<number | null | undefined>> {
  const [approve] = useMutation(APPROVE_REIMBURSEMENT);
  const [deny] = useMutation(DENY_REIMBURSEMENT);
  const [payAgain] = useMutation(RESUBMIT_REIMBURSEMENTS_ACH);
  return {
    [APPROVE]: async () => (await answerOf(approve, { id, note }))?.approveReimbursement?.reimbursement?.amount,
    [DENY]: async () => (await answerOf(deny, { id, note }))?.denyReimbursement?.reimbursement?.amount,
    async [TRY_AGAIN]() {
      const data = await answerOf(payAgain, { reimbursementId: id });
      if (!data?.resubmitReimbursementsAch?.success) throw new Error("The payment wasn't sent again");
      return undefined;
    },
  };
}

function outcomeOf(decision: SingleDecision, effect: Effect, amount: number | null | undefined): string {
  const sum = formatUsCurrency(amount ?? effect.amount);
  if (decision === DENY) return `Reimbursement was denied for ${sum}.`;
  if (!effect.isFinal) return `Reimbursement was approved for ${sum}.`;
  if (decision === TRY_AGAIN) return `Payment is pending for ${sum}.`;
  if (effect.paysByBank) return `Reimbursement was approved & payment is pending for ${sum}.`;
  return `Reimbursement was approved for ${sum} & is ready to pay.`;
}

const failureOf = ({ reason }: RequestError) => ({
  title: "Error updating request",
  message:
    reason === "budgetIsShort"
      ? "There is an insufficient amount of funds in the budget to approve the reimbursement."
      : "Please try again later.",
});
