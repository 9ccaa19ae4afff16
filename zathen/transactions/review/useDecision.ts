import { gql, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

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

/** Approves or denies transactions with one request: all of them, or none. */
export function useDecision(approve: boolean) {
  const [approveAll, approving] = useMutation(APPROVE_TRANSACTIONS_WITH_IDS);
  const [denyAll, denying] = useMutation(DENY_TRANSACTIONS_WITH_IDS);
  return { decide: approve ? approveAll : denyAll, isDeciding: approving.loading || denying.loading };
}
