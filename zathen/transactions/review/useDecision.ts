import type { ObservableQuery } from "@apollo/client";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/fragments";
import { gql, useMutation } from "~/app/core/graphql";
import type { TransactionFilters } from "~/generated/api";

export const APPROVE_TRANSACTIONS_WITH_IDS = gql<"ApproveTransactionsWithIds">`
  mutation ApproveTransactionsWithIds($input: ApproveTransactionsWithIdsInput!) {
    approveTransactionsWithIds(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const DENY_TRANSACTIONS_WITH_IDS = gql<"DenyTransactionsWithIds">`
  mutation DenyTransactionsWithIds($input: DenyTransactionsWithIdsInput!) {
    denyTransactionsWithIds(input: $input) {
      transactions {
        id
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** They tell how much waits for somebody, and all that can still be done with a purchase. */
const alwaysAffected = ["BadgeQuery", "TransactionDetailsQuery"];

/** What was decided also leaves the lists that hold only what stands somewhere. */
function dependsOnDecisions({ queryName = "", variables }: ObservableQuery): boolean {
  const { reviewStatuses, isReviewed, isLocked }: TransactionFilters = variables.filters ?? {};
  return alwaysAffected.includes(queryName) || !!reviewStatuses?.length || isReviewed != null || isLocked != null;
}

/**
 * The answer changes every row in its place. Loaded anew, a long list would begin with its first page again and take
 * somebody away from where they were, so that only those are which have lost rows.
 */
const afterDecision = {
  refetchQueries: "active",
  awaitRefetchQueries: true,
  // With false in place of nothing, the query's screen wouldn't even hear of the changed rows.
  onQueryUpdated: (query: ObservableQuery) => dependsOnDecisions(query) || undefined,
} as const;

/** Approves or denies transactions with one request: all of them, or none. */
export function useDecision(approve: boolean) {
  const [approveAll, approving] = useMutation(APPROVE_TRANSACTIONS_WITH_IDS, afterDecision);
  const [denyAll, denying] = useMutation(DENY_TRANSACTIONS_WITH_IDS, afterDecision);
  return { decide: approve ? approveAll : denyAll, isDeciding: approving.loading || denying.loading };
}
