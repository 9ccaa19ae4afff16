/*
 * Holds what the selector asks and sends. One query serves the screen's header and the check
 * before a move, a second brings the budgets to choose from, and the mutation makes the move.
 * Fragments keep the fields together with the code that draws them, and a document must include
 * the text of those it names.
 */
import { BUDGET_SELECTOR_CELL_FRAGMENT } from "~/app/core/budgets";
import { gql, PAGE_INFO_FRAGMENT, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT } from "../transactionSubtitle";

/**
 * Small on purpose, as it is asked again before each move. The budget's `id` is what that check
 * compares, and the permission decides whether there are tabs.
 */
export const TRANSACTION_BUDGET_SELECTOR_QUERY = gql<"TransactionBudgetSelectorQuery">`
  query TransactionBudgetSelectorQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        budget {
          id
        }
        permittedActions {
          updateBudgetDisregardingFunds
        }
      }
      ...GetTransactionSubtitleFragment
    }
  }
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
`;

/**
 * Used for the paying budget and for the options alike, so that the same cell can draw both. It
 * brings the cell's fragment along, and whoever includes it needn't add that.
 */
const BUDGET_OPTION_FRAGMENT = gql<"BudgetOptionFragment">`
  fragment BudgetOptionFragment on Budget {
    id
    lineage {
      id
      name
    }
    ...BudgetSelectorCellFragment
  }
  ${BUDGET_SELECTOR_CELL_FRAGMENT}
`;

/** Those of the spender's own budgets, or all: the phone then leaves those out. */
export const TRANSACTION_BUDGET_SELECTOR_LIST_QUERY = gql<"TransactionBudgetSelectorListQuery">`
  query TransactionBudgetSelectorListQuery(
    $transactionId: ID!
    $cursor: String
    $first: Int = 50
    $searchText: String
    $showAllBudgets: Boolean!
  ) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        budget {
          id
          ...BudgetOptionFragment
        }
        userAllocation {
          id
          availableFunds
          shareBudgetFunds
        }
        permittedActions {
          updateBudgetDisregardingFunds
        }
        transferAllocationOptions(
          first: $first
          after: $cursor
          search: $searchText
          showAllBudgets: $showAllBudgets
        ) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              id
              inBudget
              availableFunds
              shareBudgetFunds
              budget {
                id
                ...BudgetOptionFragment
              }
            }
          }
        }
      }
    }
  }
  ${BUDGET_OPTION_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * The input names the purchase and an allocation, not a budget. The answer returns the purchase
 * with its new budget and the fields of a transaction cell, so what is shown elsewhere can be
 * brought up to date without another query.
 */
export const ASSIGN_USER_ALLOCATION_TO_TRANSACTION = gql<"AssignUserAllocationToTransactionMutation">`
  mutation AssignUserAllocationToTransactionMutation($input: AssignUserAllocationToTransactionInput!) {
    assignUserAllocationToTransaction(input: $input) {
      transaction {
        id
        budget {
          id
          name
          balance
        }
        ...TransactionCellFragment
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/** Lets another budget pay for a purchase. */
export const useAssignUserAllocationToTransaction = () => useMutation(ASSIGN_USER_ALLOCATION_TO_TRANSACTION);
