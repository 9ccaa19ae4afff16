import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { CurrencyInputField, Divider, DividerVariant, SelectionField } from "~/lumbrel/src";
import { BalanceChange } from "../BalanceChange";
import { type DecisionProps, DecisionSheet } from "./DecisionSheet";

export const RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_CONFIRMATION_QUERY = gql<"ResolveBudgetLimitIncreaseRequestConfirmationQuery">`
  query ResolveBudgetLimitIncreaseRequestConfirmationQuery($budgetLimitIncreaseRequestId: ID!) {
    budgetLimitIncreaseRequest: node(id: $budgetLimitIncreaseRequestId) {
      id
      ... on BudgetLimitIncreaseRequest {
        amount
        resolution
        budget {
          id
          isBudgetGroup
          name
          activeBudgetPeriod {
            id
            availableLimitAmount
          }
        }
      }
    }
  }
`;

export const RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_MUTATION = gql<"ResolveBudgetLimitIncreaseRequestMutation">`
  mutation ResolveBudgetLimitIncreaseRequestMutation($input: ResolveBudgetLimitIncreaseRequestInput!) {
    resolveBudgetLimitIncreaseRequest(input: $input) {
      budgetLimitIncreaseRequest {
        id
        resolution
        resolutionNote
      }
    }
  }
`;

type ConfirmationProps = DecisionProps & { budgetLimitIncreaseRequestId: string };

/** What the decision makes of the budget's limit. */
export function ResolveBudgetLimitIncreaseRequestConfirmation({
  budgetLimitIncreaseRequestId: id,
  ...decision
}: ConfirmationProps) {
  const { approve, reply } = decision;
  const [resolve] = useMutation(RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_MUTATION);
  const request = useRecord(RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_CONFIRMATION_QUERY, "BudgetLimitIncreaseRequest", {
    variables: { budgetLimitIncreaseRequestId: id },
    mustBeCurrent: true,
  });
  const { amount, budget } = request.record ?? {};
  return (
    <DecisionSheet
      {...decision}
      subject="Budget limit increase request"
      request={request}
      send={(callbacks) =>
        resolve({ id, resolution: approve ? "APPROVED" : "DENIED", resolutionNote: reply }, callbacks)
      }
    >
      <SelectionField label={budget?.isBudgetGroup ? "Group" : "Budget"} value={budget?.name} locked hideSeparator />
      <Divider variant={DividerVariant.INSET} />
      {approve ? (
        <BalanceChange
          labels={["Current available", "New available amount"]}
          before={budget?.activeBudgetPeriod?.availableLimitAmount ?? 0}
          amount={amount ?? 0}
        />
      ) : (
        <CurrencyInputField.Inline title="Requested" value={amount} locked hideSeparator />
      )}
    </DecisionSheet>
  );
}
