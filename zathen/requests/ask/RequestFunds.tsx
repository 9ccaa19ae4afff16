/*
 * Lets somebody ask for money from a budget, either a chosen one or the one behind a declined
 * purchase. The purchase is looked up first, as it can supply the budget id; the budget query then
 * yields the allocation whose balance is shown and whose id becomes the receiving account. Asking
 * opens a confirmation screen, and only its callback sends the mutation. Whoever may update
 * allocations in the purchase's budget is led to another screen instead.
 */
import { useEffect, useState } from "react";
import { CustomerSupport } from "~/app/configuration/registries";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackSendRequestEvents } from "~/app/core/analytics";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openInTab, openScreen, useCoreNavigation } from "~/app/core/navigation";
import { CurrencyInputField, formatUsCurrency, LoadingIndicator, StyledText, useTheme } from "~/lumbrel/src";
import { AskForm } from "./AskForm";

export const REQUEST_FUNDS_QUERY = gql<"RequestFundsQuery">`
  query RequestFundsQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        myUserAllocations(active: true, first: 1) {
          edges {
            node {
              id
              balance
            }
          }
        }
      }
    }
    currentUser {
      id
    }
  }
`;

export const TRANSACTION_DECLINED_REQUEST_FUNDS_QUERY = gql<"TransactionDeclinedRequestFundsQuery">`
  query TransactionDeclinedRequestFundsQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        budget {
          id
          permittedActions {
            updateAllocations
          }
        }
      }
    }
  }
`;

export const CREATE_USER_ALLOCATION_REQUEST_MUTATION = gql<"CreateUserAllocationRequestMutation">`
  mutation CreateUserAllocationRequestMutation($input: CreateUserAllocationRequestInput!) {
    createUserAllocationRequest(input: $input) {
      user {
        id
      }
    }
  }
`;

type RequestFundsProps = {
  budgetId?: string;
  /** The purchase that lacked the funds. */
  declinedTransactionId?: string;
  /** The request is out, and the form has closed. */
  onFinish?(): void;
};

/** Asks the owners of a budget for money. */
export function RequestFunds({ budgetId: given, declinedTransactionId = "", onFinish }: RequestFundsProps) {
  const { goBack } = useCoreNavigation();
  const { colors } = useTheme();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createRequest] = useMutation(CREATE_USER_ALLOCATION_REQUEST_MUTATION);
  const [chosenId, chooseBudget] = useState(given);
  // Stays undefined until something is typed: with a declined 80 and a balance of 30 the form
  // suggests 50, and a typed 0 still replaces that.
  const [typed, setTyped] = useState<number>();
  const [note, setNote] = useState("");

  const declined = useDeclined(declinedTransactionId);
  // A budget given or picked here wins over the purchase's. While none is known, the query below
  // is skipped.
  const budgetId = chosenId || declined.budgetId || "";
  const {
    record: budget,
    instead,
    data,
  } = useRecord(REQUEST_FUNDS_QUERY, "Budget", {
    variables: { budgetId },
    skip: !budgetId,
    needs: ["myUserAllocations"],
  });
  // The defaults stand in for undefined only, which is why a null balance needs its own fallback
  // wherever it is used.
  const { id: receivingAccountId = "", balance = 0 } = budget?.myUserAllocations?.edges[0]?.node ?? {};
  // What is missing for the purchase, until somebody types an amount of their own.
  const amount = typed ?? Math.max(0, (declined.amount ?? 0) - (declined.amount ? (balance ?? 0) : 0));

  // Whoever can move the funds themselves is better served there.
  useEffect(() => {
    // The form closes before the other screen opens; in the reverse order, going back could close
    // the screen that was just opened.
    if (!declined.canMoveFunds) return;
    goBack();
    openScreen("transactionDeclined", { transactionId: declinedTransactionId });
  }, [declined.canMoveFunds]);

  // The purchase's placeholder comes before the budget's, so the form stays hidden while the
  // purchase loads or its reader is led away.
  if (!budget || !data?.currentUser || declined.instead) {
    return (
      <>
        <SubPageHeader title="Request funds" modal navigationDismiss={goBack} />
        {declined.instead ?? instead}
      </>
    );
  }
  const { id: requesterId } = data.currentUser;
  const budgetName = budget.name ?? "";

  // Runs as the callback of the confirmation screen, with the amount, note and budget of the
  // render in which the request button was pressed.
  function send() {
    TrackSendRequestEvents.RequestFunds({ amount });
    createRequest(
      { amount, note, requesterId, receivingAccountId, sendingAccountId: budgetId },
      {
        onSuccess() {
          showToast({ text: "Requested funds." });
          void CustomerSupport.logEvent("Funds requested", { amount, budget: budgetName, note });
          TrackSendRequestEvents.FundsRequested({ amount });
          goBack();
          onFinish?.();
        },
        onFailure({ isUnanswered }) {
          TrackSendRequestEvents.RequestFundsFailed({ amount });
          // Without an answer nobody knows whether the request went through. The sent requests can
          // show it, whereas advice to try again could lead to a duplicate.
          if (isUnanswered) return openInTab("RequestsTab", ["requests", { startingTab: "Sent" }]);
          showCriticalAlert({
            title: "Error requesting funds",
            message: "Your funds request was unsuccessful. Please try again.",
          });
        },
      },
    );
  }

  const changeBudget = () =>
    openScreen("budgetSelector", {
      selectedBudgetId: budgetId,
      showBudgetFunds: false,
      requestFunds: true,
      // A new choice changes the query's variables, so balance and suggestion follow, while a
      // typed amount stays. A null id falls back to the purchase's budget.
      onPress: async ({ id }) => chooseBudget(id ?? undefined),
    });
  return (
    <AskForm
      title="Request funds"
      amount={amount}
      note={note}
      onNoteChange={setNote}
      onCancel={goBack}
      onAsk={() =>
        openScreen("requestFundsConfirm", { budgetName, prevBalance: balance ?? 0, amount, onConfirm: send })
      }
      amountField={
        <CurrencyInputField.Detailed
          title={
            <StyledText.BodyMediumEmphasis color={colors.action} onPress={changeBudget}>
              {budgetName}
            </StyledText.BodyMediumEmphasis>
          }
          enforceSingleLineTitle={false}
          subtitle={`${formatUsCurrency(balance ?? 0)} currently available`}
          value={amount || undefined}
          onChangeCurrency={setTyped}
          autoFocus
          testID="allocation field"
        />
      }
    />
  );
}

/** The purchase that a request is for, if there is one. */
function useDeclined(transactionId: string) {
  // Without a purchase the query is skipped and no placeholder is returned, so the form isn't held
  // up.
  const skip = !transactionId;
  const { record, instead } = useRecord(TRANSACTION_DECLINED_REQUEST_FUNDS_QUERY, "Transaction", {
    variables: { transactionId },
    skip,
  });
  const { amount, budget } = record ?? {};
  // Missing permissions count as no, so nobody is led away while the purchase is still loading.
  const canMoveFunds = !!budget?.permittedActions?.updateAllocations;
  return {
    /** What to show as long as the purchase isn't known, and while its reader is led on. */
    instead: canMoveFunds ? <LoadingIndicator size="large" /> : skip || record ? undefined : instead,
    amount,
    budgetId: budget?.id,
    canMoveFunds,
  };
}
