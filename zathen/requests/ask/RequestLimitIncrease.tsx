/*
 * Lets somebody ask for a higher limit on one budget or group. The query supplies the asker's id,
 * the name and the limit still available in the active period, and the form collects amount and
 * note in local state. The confirmation screen gets a summary along with the callback that sends
 * the mutation. Only success closes the form from here, so what was typed is still there after an
 * error alert.
 */
import { useState } from "react";
import { CustomerSupport } from "~/app/configuration/registries";
import { useShowAlerts } from "~/app/core/alerts";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openInTab, openScreen, useCoreNavigation } from "~/app/core/navigation";
import { CurrencyInputField, formatUsCurrency, StyledText } from "~/lumbrel/src";
import { AskForm } from "./AskForm";

export const REQUEST_BUDGET_LIMIT_INCREASE_QUERY = gql<"RequestBudgetLimitIncreaseQuery">`
  query RequestBudgetLimitIncreaseQuery($budgetId: ID!) {
    currentUser {
      id
    }
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        isBudgetGroup
        name
        activeBudgetPeriod {
          id
          availableLimitAmount
        }
      }
    }
  }
`;

export const CREATE_BUDGET_LIMIT_INCREASE_REQUEST_MUTATION = gql<"CreateBudgetLimitIncreaseRequestMutation">`
  mutation CreateBudgetLimitIncreaseRequestMutation($input: CreateBudgetLimitIncreaseRequestInput!) {
    createBudgetLimitIncreaseRequest(input: $input) {
      user {
        id
      }
    }
  }
`;

/** Asks for a higher limit of a budget or group. */
export function RequestLimitIncrease({ budgetId }: { budgetId: string }) {
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const [createRequest] = useMutation(CREATE_BUDGET_LIMIT_INCREASE_REQUEST_MUTATION);
  // Starts at 0, which reaches the field as undefined and keeps the request button disabled.
  const [amount, setAmount] = useState(0);
  const [note, setNote] = useState("");
  const {
    record: budget,
    instead,
    data,
  } = useRecord(REQUEST_BUDGET_LIMIT_INCREASE_QUERY, "Budget", { variables: { budgetId } });
  // Past this point budget and user are both loaded, so sending can rely on their ids.
  if (!budget || !data?.currentUser) {
    return (
      <>
        <SubPageHeader title="Request limit increase" modal navigationDismiss={goBack} />
        {instead}
      </>
    );
  }
  const { id: requesterId } = data.currentUser;
  const budgetName = budget.name ?? "";
  const isBudgetGroup = !!budget.isBudgetGroup;
  // Lower case for use inside sentences, which is why the log event spells out its own capitalized
  // form.
  const kind = isBudgetGroup ? "group" : "budget";
  // Without an active period 0 counts as available, and the confirmation shows the requested
  // amount itself as the new balance.
  const available = budget.activeBudgetPeriod?.availableLimitAmount ?? 0;

  // The confirmation screen holds on to this closure, so it sends the amount and note that stood
  // there when the request button was pressed.
  function send() {
    createRequest(
      { amount, note, requesterId, budgetId },
      {
        onSuccess() {
          showToast({ text: `Request for ${kind} limit increase was sent.` });
          const event = `${isBudgetGroup ? "Group" : "Budget"} limit increase requested`;
          void CustomerSupport.logEvent(event, { amount, budget: budgetName, note });
          goBack();
        },
        onFailure({ isUnanswered }) {
          // The request may exist already when no answer came, so the reader is shown the sent
          // ones rather than told to try again.
          if (isUnanswered) return openInTab("RequestsTab", ["requests", { startingTab: "Sent" }]);
          showCriticalAlert({
            title: "Error requesting increase",
            message: "Your request was unsuccessful. Please try again.",
          });
        },
      },
    );
  }

  return (
    <AskForm
      title="Request limit increase"
      amount={amount}
      note={note}
      onNoteChange={setNote}
      onCancel={goBack}
      onAsk={() =>
        openScreen("requestLimitIncreaseConfirm", {
          budgetName,
          prevBalance: available,
          amount,
          isBudgetGroup,
          onConfirm: send,
        })
      }
      amountField={
        <CurrencyInputField.Detailed
          title={<StyledText.BodyMediumEmphasis>{budgetName}</StyledText.BodyMediumEmphasis>}
          enforceSingleLineTitle={false}
          subtitle={`${formatUsCurrency(available)} available in ${kind}`}
          value={amount || undefined}
          onChangeCurrency={setAmount}
          autoFocus
          testID="increase field"
        />
      }
    />
  );
}
