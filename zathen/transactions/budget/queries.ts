import { BUDGET_SELECTOR_CELL_FRAGMENT } from "~/app/core/budgets";
import { gql, useMutation } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT } from "../transactionSubtitle";

export const TRANSACTION_BUDGET_SELECTOR_QUERY = gql<"TransactionBudgetSelectorQuery">`
  query TransactionBudgetSelectorQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        permittedActions {
          updateBudgetDisregardingFunds
        }
      }
      ...GetTransactionSubtitleFragment
    }
  }
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
`;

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

/** All at once: the phone divides them by whether the spender is a member. */
export const TRANSACTION_BUDGET_SELECTOR_LIST_QUERY = gql<"TransactionBudgetSelectorListQuery">`
  query TransactionBudgetSelectorListQuery($transactionId: ID!, $searchText: String) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        userAllocation {
          id
          availableFunds
          shareBudgetFunds
          budget {
            id
            ...BudgetOptionFragment
          }
        }
        permittedActions {
          updateBudgetDisregardingFunds
        }
        transferAllocationOptions(first: 5000000, search: $searchText, showAllBudgets: true) {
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
`;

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
