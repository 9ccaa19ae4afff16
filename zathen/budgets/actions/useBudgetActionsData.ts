/*
 * Loads the one budget or group an action is about, with the lineage, counts and permissions that
 * decide what may be done to it. The menu and the retiring code both work on this record. The
 * query is exported because useRetiring asks it again just before a change and compares the answer
 * with the record held.
 */
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { gql, useRecord } from "~/app/core/graphql";

/**
 * allCards asks for a single entry because its totalCount is what is read here; no fields of the
 * card itself are selected.
 */
export const BUDGET_ACTIONS_QUERY = gql<"BudgetActionsQuery">`
  query BudgetActionsQuery($budgetId: ID!) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        parentBudgetId
        shareFunds
        lineage {
          id
          retired
        }
        budgetChildrenCount
        budgetMembersCount
        budgetOwnersCount
        allCards(first: 1) {
          totalCount
        }
        ...BudgetAvailableAmountFragment
        permittedActions {
          addBudgetUser
          changeRoles
          copy
          createBudgetGroupWithinBudgetGroup
          createBudgetWithinBudgetGroup
          delete
          removeBudgetUser
          requestFundsQuickActions
          sendFunds
          unretire
          update
          updateAllocations
          viewHistory
        }
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

/**
 * Taken from the hook's result, so a field added to the query reaches the callers' type by itself.
 */
export type BudgetToActOn = NonNullable<ReturnType<typeof useBudgetActionsData>>;

/** What there is to know before something is done to a budget or a group as a whole. */
export const useBudgetActionsData = (budgetId: string) =>
  useRecord(BUDGET_ACTIONS_QUERY, "Budget", { variables: { budgetId } }).record;
