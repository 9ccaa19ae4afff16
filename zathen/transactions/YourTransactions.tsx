/*
 * Connects a paged query for the signed-in user's company transactions to the shared list
 * component. The data hook runs the query and the list draws its result, so there is no state
 * here.
 */
import { TransactionsList, useGetTransactionsListData } from "~/app/core/components";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/fragments";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { wayTo } from "~/app/core/navigation";

/**
 * Comes in pages of 50, each continuing from `$cursor`. Without a cursor it starts at the first.
 */
export const YOUR_TRANSACTIONS_QUERY = gql<"YourTransactionsQuery">`
  query YourTransactionsQuery($cursor: String, $filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        permittedActions {
          bulkApproveTransactions
        }
        transactions(first: 50, after: $cursor, filters: $filters) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${TRANSACTION_CELL_FRAGMENT}
`;

/**
 * Where no way to the details is registered, the optional call makes a press do nothing.
 */
const openDetails = (transactionId: string) => wayTo("transactionDetails")?.({ transactionId });

/** What the user has bought. */
export function YourTransactions() {
  // The path must name the object in the query that holds `transactions`; change the nesting and
  // this changes too.
  const transactionsListData = useGetTransactionsListData({
    query: YOUR_TRANSACTIONS_QUERY,
    transactionsParentPath: "currentUser.company",
  });
  return (
    <TransactionsList
      transactionsListData={transactionsListData}
      navToTransactionDetails={openDetails}
      testID="your transactions"
    />
  );
}
