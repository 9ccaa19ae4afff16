/*
 * Shows what the transactions of a budget period amount to in each status and opens the
 * transaction list narrowed to the row that is pressed. A table ties each label to one total and
 * to the filters for it. A single query brings the totals, the budget and the days, so the rows
 * and the list they open refer to the same period.
 */
import { BudgetItemStatusList } from "~/app/core/budgets";
import { gql, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { TransactionFilters, TransactionStatusListQuery } from "~/generated/api";
import { daysOfPeriod } from "./daysOfPeriod";

export const TRANSACTION_STATUS_LIST_QUERY = gql<"TransactionStatusListQuery">`
  query TransactionStatusListQuery($budgetPeriodId: ID!) {
    period: node(id: $budgetPeriodId) {
      id
      ... on BudgetPeriod {
        budget {
          id
          name
        }
        displayStartDate
        displayEndDate
        transactionApprovalTotals {
          needsApproval
          incomplete
          pending
          approved
          denied
        }
      }
    }
  }
`;

type Period = Extract<TransactionStatusListQuery["period"], { __typename: "BudgetPeriod" }>;

/**
 * The filters have to select the transactions that the total sums up, which the types can't check.
 * They do check that each total is a field of the query.
 */
const statuses: {
  label: string;
  total: keyof NonNullable<Period["transactionApprovalTotals"]>;
  filters: TransactionFilters;
}[] = [
  {
    label: "Needs approval",
    total: "needsApproval",
    filters: { reviewStatuses: ["AWAITING_BUDGET_OWNER_APPROVAL", "AWAITING_ADMIN_APPROVAL", "PENDING_APPROVAL"] },
  },
  { label: "Incomplete", total: "incomplete", filters: { hasAllRequiredFieldsCompleted: false, types: ["CLEAR"] } },
  { label: "Pending", total: "pending", filters: { types: ["AUTHORIZATION"] } },
  { label: "Approved", total: "approved", filters: { reviewStatuses: ["APPROVED"] } },
  { label: "Denied", total: "denied", filters: { reviewStatuses: ["DENIED"] } },
];

type TransactionStatusListProps = { budgetPeriodId: string; forIndividualUser?: boolean };

/** What a period's purchases come to, by where they stand. Each amount leads to them. */
export function TransactionStatusList({ budgetPeriodId, forIndividualUser }: TransactionStatusListProps) {
  const {
    record: period,
    instead,
    refetch,
  } = useRecord(TRANSACTION_STATUS_LIST_QUERY, "BudgetPeriod", {
    variables: { budgetPeriodId },
    needs: ["transactionApprovalTotals"],
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);

  // Called without filters it opens the whole period. Budget and days are spread last, so they win
  // over a filter of the same name. On 20 May, a period from 1 to 31 May is listed up to the
  // present moment.
  const openList = (filters: TransactionFilters = {}) => {
    // The rows are there before the period is, with totals of 0, and a press on them does nothing
    // until its budget is known.
    if (!period?.budget) return;
    const { id, name } = period.budget;
    openScreen("transactions", {
      filters: { ...filters, budgetId: [id], ...daysOfPeriod(period) },
      filterChips: [{ title: "Budget", id, value: name ?? "" }],
    });
  };
  return (
    <BudgetItemStatusList
      title={forIndividualUser ? "Transactions" : "Budget transactions"}
      budgetItemStatuses={statuses.map(({ label, total, filters }) => ({
        label,
        total: period?.transactionApprovalTotals?.[total] ?? 0,
        onPress: () => openList(filters),
      }))}
      instead={period ? undefined : instead}
      refreshing={refreshing}
      onRefresh={onRefresh}
      onViewAllPressed={() => openList()}
    />
  );
}
