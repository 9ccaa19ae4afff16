import { useRef } from "react";
import { ScrollView } from "react-native";
import { useShowAlerts } from "~/app/core/alerts";
import { ReimbursementConfirmationType } from "~/app/core/appEnums";
import { gql, type RequestError, useMutation, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { FundReimbursementConfirmationQuery, ReimbursementCellFragment } from "~/generated/api";
import {
  ArithmeticOpType,
  BottomSheet,
  CurrencyInputField,
  Divider,
  DividerVariant,
  FooterButton,
  FooterButtonType,
  formatUsCurrency,
  ListItem,
  NavigationButton,
  type OverlayHandle,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { isPaidByBank } from "../reimbursement";
import { APPROVE_REIMBURSEMENT, DENY_REIMBURSEMENT, RESUBMIT_REIMBURSEMENTS_ACH } from "./decisionMutations";
import { ReplyNote } from "./ReplyNote";
import { useSeenCheck } from "./useSeenCheck";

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

type FundReimburseConfirmationProps = {
  /** As its approver has looked at it. */
  reimbursement: ReimbursementCellFragment;
  /** All but `PAY_MANUALLY`. */
  confirmationType: ReimbursementConfirmationType;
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
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { data, instead } = useQuery(FUND_REIMBURSEMENT_CONFIRMATION_QUERY, {
    variables: {
      reimbursementId: reimbursement.id,
      userId: reimbursement.user?.id ?? "",
      budgetId: reimbursement.budget?.id ?? "",
    },
    mustBeCurrent: true,
  });
  const effect = data && effectOf(data);
  const close = async () => sheet.current?.dismiss();
  const send = useDecision({ reimbursement, confirmationType, reply, effect, close, onConfirm });
  const approve = confirmationType !== ReimbursementConfirmationType.DENY;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title="Confirm"
        LeftComponent={<NavigationButton.Back onPress={() => void close()} />}
      />
      {!effect ? (
        instead
      ) : (
        <>
          <ScrollView>
            <Details effect={effect} approve={approve} />
            <ReplyNote reply={reply} />
          </ScrollView>
          <FooterButton
            label={approve ? (effect.paysByBank ? "Pay" : "Approve") : "Deny"}
            amount={effect.amount}
            type={approve ? FooterButtonType.SUCCESS : FooterButtonType.DANGER}
            onPress={send}
            testID="fund reimbursement confirm"
          />
        </>
      )}
    </BottomSheet>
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

type DecisionOptions = Required<
  Pick<FundReimburseConfirmationProps, "reimbursement" | "confirmationType" | "reply">
> & {
  effect: Effect | undefined;
  close(): Promise<unknown>;
  onConfirm?(): void;
};

/** Sends the decision, unless what was asked for has changed since its approver saw it. */
function useDecision({ reimbursement, confirmationType, reply, effect, close, onConfirm }: DecisionOptions) {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const isUnchanged = useSeenCheck();
  const [approve] = useMutation(APPROVE_REIMBURSEMENT);
  const [deny] = useMutation(DENY_REIMBURSEMENT);
  const [payAgain] = useMutation(RESUBMIT_REIMBURSEMENTS_ACH);
  const { id } = reimbursement;

  function onFailure(error?: RequestError) {
    showCriticalAlert({
      title: "Error updating request",
      message:
        error?.reason === "budgetIsShort"
          ? "There is an insufficient amount of funds in the budget to approve the reimbursement."
          : "Please try again later.",
    });
  }

  /** Names the amount that the backend has decided on. */
  function tell(amount = effect?.amount) {
    const sum = formatUsCurrency(amount ?? 0);
    const { isFinal, paysByBank } = effect ?? {};
    let text = `Reimbursement was approved for ${sum} & is ready to pay.`;
    if (confirmationType === ReimbursementConfirmationType.DENY) text = `Reimbursement was denied for ${sum}.`;
    else if (!isFinal) text = `Reimbursement was approved for ${sum}.`;
    else if (confirmationType === ReimbursementConfirmationType.TRY_AGAIN) text = `Payment is pending for ${sum}.`;
    else if (paysByBank) text = `Reimbursement was approved & payment is pending for ${sum}.`;
    showToast({ text });
    void close().then(onConfirm);
  }

  async function send() {
    const input = { id, note: reply };
    if (confirmationType === ReimbursementConfirmationType.DENY) {
      const onSuccess: Parameters<typeof deny>[1]["onSuccess"] = ({ data }) =>
        tell(data?.denyReimbursement?.reimbursement?.amount ?? undefined);
      return deny(input, { onSuccess, onFailure });
    }
    if (!(await isUnchanged([reimbursement], close))) return;
    if (confirmationType === ReimbursementConfirmationType.TRY_AGAIN) {
      const onSuccess: Parameters<typeof payAgain>[1]["onSuccess"] = ({ data }) =>
        data?.resubmitReimbursementsAch?.success ? tell() : onFailure();
      return payAgain({ reimbursementId: id }, { onSuccess, onFailure });
    }
    approve(input, {
      onSuccess: ({ data }) => tell(data?.approveReimbursement?.reimbursement?.amount ?? undefined),
      onFailure,
    });
  }
  return send;
}
