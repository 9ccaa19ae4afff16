/*
 * Asks the backend for purchases one page at a time. Each query reaches them through the current
 * user's company and takes its page from one shared fragment, so a field added there reaches each
 * list. The queries also ask whether several purchases may be approved at once.
 */
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

/**
 * The text names two other fragments, so both have to be put in at its end. Whoever puts in this
 * one gets them along with it.
 */
const TRANSACTIONS_PAGE_FRAGMENT = gql<"TransactionsPageFragment">`
  fragment TransactionsPageFragment on TransactionConnection {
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
 * The first page is asked without $cursor, later ones with the place where the last page ended.
 * $filters has no default and must be given: nothing in the query itself narrows the purchases to
 * one person's.
 */
export const YOUR_TRANSACTIONS_QUERY = gql<"YourTransactionsQuery">`
  query YourTransactionsQuery($cursor: String, $first: Int = 50, $filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        permittedActions {
          bulkApproveTransactions
        }
        transactions(first: $first, after: $cursor, filters: $filters) {
          ...TransactionsPageFragment
        }
      }
    }
  }
  ${TRANSACTIONS_PAGE_FRAGMENT}
`;

/**
 * Asks for the same fields as YourTransactionsQuery under another name, so the difference between
 * the two lists has to come in through $filters.
 */
export const ASSIGNED_TRANSACTIONS_QUERY = gql<"AssignedTransactionsQuery">`
  query AssignedTransactionsQuery($cursor: String, $first: Int = 50, $filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        permittedActions {
          bulkApproveTransactions
        }
        transactions(first: $first, after: $cursor, filters: $filters) {
          ...TransactionsPageFragment
        }
      }
    }
  }
  ${TRANSACTIONS_PAGE_FRAGMENT}
`;

/** Alone in telling how the company approves: only here several purchases are approved at once. */
export const ALL_TRANSACTIONS_QUERY = gql<"AllTransactionsQuery">`
  query AllTransactionsQuery($cursor: String, $first: Int = 50, $filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        activeTransactionReviewSettingType
        permittedActions {
          bulkApproveTransactions
        }
        transactions(first: $first, after: $cursor, filters: $filters) {
          ...TransactionsPageFragment
        }
      }
    }
  }
  ${TRANSACTIONS_PAGE_FRAGMENT}
`;
