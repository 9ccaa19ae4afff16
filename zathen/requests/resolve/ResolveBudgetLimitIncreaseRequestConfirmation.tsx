/*
 * Asks for the last word on a request to raise a limit, and shows the available amount before and
 * after. It reads the request anew by id and puts it into RequestDecision, the same frame that the
 * funds request uses. That frame gets refetch and a send function, and through send the resolution
 * and the reply reach the mutation.
 */
import { DecisionSheet } from "~/app/core/approvals";
import { answerOf, gql, useMutation, useRecord } from "~/app/core/graphql";
import { CurrencyInputField, Divider, DividerVariant, SelectionField } from "~/lumbrel/src";
import { BalanceChange } from "../BalanceChange";
import { type DecisionProps, RequestDecision } from "./RequestDecision";

/**
 * isBudgetGroup is here only to choose the label of the first row, as a budget and a group come
 * back through the same field.
 */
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

/**
 * The id comes back with the new resolution and note, which lets a cache keyed by id replace the
 * old values of this request.
 */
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

/**
 * DecisionProps carries the choice and the reply; this adds only the key of the record to read.
 */
type ConfirmationProps = DecisionProps & { budgetLimitIncreaseRequestId: string };

/** What the decision makes of the budget's limit. */
export function ResolveBudgetLimitIncreaseRequestConfirmation({
  budgetLimitIncreaseRequestId: id,
  ...decision
}: ConfirmationProps) {
  // Renamed because the mutation's input calls it resolutionNote, and send below uses the
  // shorthand. It is undefined when no reply was typed.
  const { approve, reply: resolutionNote } = decision;
  // Only the function that starts the mutation is taken; answerOf receives it together with the
  // input.
  const [resolve] = useMutation(RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_MUTATION);
  const {
    record: request,
    instead,
    refetch,
  } = useRecord(RESOLVE_BUDGET_LIMIT_INCREASE_REQUEST_CONFIRMATION_QUERY, "BudgetLimitIncreaseRequest", {
    variables: { budgetLimitIncreaseRequestId: id },
    mustBeCurrent: true,
  });
  // From here on the request exists, but its budget may still be null, hence the optional chaining
  // below.
  if (!request) return <DecisionSheet>{instead}</DecisionSheet>;
  const { amount, budget } = request;
  // Approval always gets the before and after view: without an active period it starts from 0, and
  // a missing amount counts as 0. With 20,000 available and 50,000 requested, BalanceChange gets
  // those two numbers. A refusal leaves the limit alone, so it shows only what was asked.
  return (
    <RequestDecision
      {...decision}
      subject="Budget limit increase request"
      request={request}
      refetch={refetch}
      send={(resolution) => answerOf(resolve, { id, resolution, resolutionNote })}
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
    </RequestDecision>
  );
}
