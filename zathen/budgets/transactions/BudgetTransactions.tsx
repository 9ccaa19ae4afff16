/*
 * Lists the transactions of a budget or of one of its periods, with a single query whose id may
 * belong to either type. The component passes the id, the person and the bounds on as variables,
 * gives the loaded data to TransactionsList and opens the details of the transaction that is
 * pressed.
 */
import type { ComponentProps } from "react";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { TRANSACTION_CELL_FRAGMENT, TransactionsList, useGetTransactionsListData } from "~/app/core/transactions";

const BUDGET_TRANSACTIONS_FRAGMENT = gql<"BudgetTransactionsFragment">`
  fragment BudgetTransactionsFragment on TransactionConnection {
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
  ${PAGE_INFO_FRAGMENT}
  ${TRANSACTION_CELL_FRAGMENT}
`;

/**
 * Both branches put the same fragment under the same field name, so a reader finds
 * budget.transactions whichever type the id has. The dates reach only the period's branch. For a
 * whole budget they have no effect, and reconciled narrows the list instead.
 */
export const BUDGET_TRANSACTIONS_QUERY = gql<"BudgetTransactionsQuery">`
  query BudgetTransactionsQuery(
    $budgetId: ID!
    $userId: ID
    $searchText: String
    $dateStart: UnixTime
    $dateEnd: UnixTime
    $cursor: String
    $first: Int = 50
  ) {
    currentUser {
      id
    }
    budget: node(id: $budgetId) {
      id
      ... on BudgetPeriod {
        transactions(
          first: $first
          after: $cursor
          search: $searchText
          userId: $userId
          dateStart: $dateStart
          dateEnd: $dateEnd
        ) {
          ...BudgetTransactionsFragment
        }
      }
      ... on Budget {
        transactions(first: $first, after: $cursor, search: $searchText, userId: $userId, reconciled: true) {
          ...BudgetTransactionsFragment
        }
      }
    }
  }
  ${BUDGET_TRANSACTIONS_FRAGMENT}
`;

/**
 * The two omitted props are set by the component itself; the others go through to the list
 * unchanged.
 */
type BudgetTransactionsProps = Omit<
  ComponentProps<typeof TransactionsList>,
  "transactionsListData" | "navToTransactionDetails"
> & {
  /** A budget, whose settled purchases are listed, or one of its periods. */
  budgetId: string;
  /** Whose purchases, if not everybody's. */
  userId?: string;
  /** Bounds within a period, in seconds. */
  dateStart?: number;
  dateEnd?: number;
};

/**
 * Defined outside the component, so the list gets the same function on every render.
 */
const openDetails = (transactionId: string) => openScreen("transactionDetails", { transactionId });

/** What was bought from a budget or in one of its periods, by days. */
export function BudgetTransactions({ budgetId, userId, dateStart, dateEnd, ...list }: BudgetTransactionsProps) {
  // The parent path is the query's alias for the node, and the two must stay the same.
  const transactionsListData = useGetTransactionsListData({
    query: BUDGET_TRANSACTIONS_QUERY,
    transactionsParentPath: "budget",
    variables: { budgetId, userId, dateStart, dateEnd },
  });
  return (
    <TransactionsList {...list} transactionsListData={transactionsListData} navToTransactionDetails={openDetails} />
  );
}
