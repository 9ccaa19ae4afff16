import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

/** The purchases of one kind that wait for somebody, for queries with `$first` and `$cursor`. */
export const TO_DO_TRANSACTIONS_FRAGMENT = gql<"ToDoTransactionsFragment">`
  fragment ToDoTransactionsFragment on ToDo {
    count
    items(first: $first, after: $cursor) {
      edges {
        node {
          ... on Transaction {
            id
            ...TransactionCellFragment
          }
        }
      }
      pageInfo {
        ...PageInfoFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;
