/*
 * Loads the totals of one budget period and makes a row of each, by stage. The table `stages`
 * drives this: an entry gives the label, the field of the answer that holds the total, and the
 * status by which the opened screen filters. Viewing all opens the same screen with the budget as
 * its only filter.
 */
import { BudgetItemStatusList } from "~/app/core/budgets";
import { gql, usePullToRefreshApollo, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementsFilter } from "~/generated/api";

export const REIMBURSEMENT_STATUS_LIST_QUERY = gql<"ReimbursementStatusListQuery">`
  query ReimbursementStatusListQuery($budgetPeriodId: ID!) {
    node(id: $budgetPeriodId) {
      id
      ... on BudgetPeriod {
        budget {
          id
        }
        reimbursementsInfo {
          needsApprovalTotal
          readyForAdminTotal
          readyToPayTotal
          paidTotal
          paymentPendingTotal
        }
      }
    }
  }
`;

/**
 * The rows are handed over in this order. `as const` keeps the field names as literals, without
 * which `reimbursementsInfo` couldn't be indexed by them in a typed way; a new stage needs its
 * field in the query as well.
 */
const stages = [
  ["Budget approvals", "needsApprovalTotal", ReimbursementStatus.BUDGET_APPROVAL],
  ["Admin approvals", "readyForAdminTotal", ReimbursementStatus.ADMIN_APPROVAL],
  ["Ready to pay", "readyToPayTotal", ReimbursementStatus.READY_TO_PAY],
  ["Payment pending", "paymentPendingTotal", ReimbursementStatus.PAYMENT_PENDING],
  ["Paid", "paidTotal", ReimbursementStatus.PAID],
] as const;

type ReimbursementsStatusListProps = {
  budgetPeriodId: string;
  /** It stands on the page of one member. */
  forIndividualUser?: boolean;
};

/** How much of a budget's period is asked back, by where that stands. Each row opens what it counts. */
export function ReimbursementsStatusList({ budgetPeriodId, forIndividualUser = false }: ReimbursementsStatusListProps) {
  const {
    record: period,
    instead,
    refetch,
  } = useRecord(REIMBURSEMENT_STATUS_LIST_QUERY, "BudgetPeriod", { variables: { budgetPeriodId } });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  // Returns the handler for a press. The row "Paid" opens with the budget's id and `statuses:
  // [PAID]`; called without a filter, it leaves the budget's id alone.
  const open = (filter?: ReimbursementsFilter) => () =>
    openScreen("FilteredReimbursementsScreen", { filters: { budgetIds: [period?.budget?.id ?? ""], ...filter } });
  return (
    <BudgetItemStatusList
      title={forIndividualUser ? "Reimbursements" : "Budget reimbursements"}
      budgetItemStatuses={stages.map(([label, total, status]) => ({
        label,
        total: period?.reimbursementsInfo?.[total] ?? 0,
        onPress: open({ statuses: [status] }),
      }))}
      instead={period ? undefined : instead}
      refreshing={refreshing}
      onRefresh={onRefresh}
      onViewAllPressed={open()}
    />
  );
}
