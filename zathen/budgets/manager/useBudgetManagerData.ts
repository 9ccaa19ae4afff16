/*
 * Loads a budget together with its reader and the reader's company, and works out what the budget
 * manager's screens need from them. One query brings the nearest past, current and future period
 * under separate names, and the hook joins them into one list in order of time. Company settings
 * decide whether the future one is left in and whether reimbursements show. The remaining fields
 * of the query result are passed through to the caller.
 */
import { useMemo } from "react";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "~/app/core/company";
import { isDefined } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "~/app/core/permissions";
import { BUDGET_PERIOD_FRAGMENT } from "../periods/fragments";

/**
 * Shared by the three period lists of the query, so that their entries have one shape and can
 * stand in one array.
 */
const BUDGET_MANAGER_PERIODS_FRAGMENT = gql<"BudgetManagerPeriodsFragment">`
  fragment BudgetManagerPeriodsFragment on BudgetPeriodConnection {
    edges {
      node {
        id
        ...BudgetPeriodFragment
      }
    }
  }
  ${BUDGET_PERIOD_FRAGMENT}
`;

/**
 * The same field is asked for three times with different arguments, which GraphQL allows only
 * under different aliases. Sorting decides which single period comes: the past one that started
 * last, and the future one that starts first.
 */
export const BUDGET_MANAGER_QUERY = gql<"BudgetManagerQuery">`
  query BudgetManagerQuery($budgetId: ID!) {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
      company {
        id
        settings {
          allowBudgetGroups
        }
        defaultBudget {
          id
        }
        ...ReimbursementsItemFragment
      }
    }
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        description
        type
        periodInterval
        isDefault
        shareFunds
        permittedActions {
          addBudgetUser
          createCards
          createLimitIncreaseRequest
          sendFunds
          update
          viewActions
        }
        ...BudgetAvailableAmountFragment
        pastPeriods: budgetPeriods(
          activationState: budget_activation_past
          sortColumn: START_DATE
          sortDirection: DESC
          first: 1
        ) {
          ...BudgetManagerPeriodsFragment
        }
        currentPeriods: budgetPeriods(activationState: budget_activation_current, first: 1) {
          ...BudgetManagerPeriodsFragment
        }
        futurePeriods: budgetPeriods(
          activationState: budget_activation_future
          sortColumn: START_DATE
          sortDirection: ASC
          first: 1
        ) {
          ...BudgetManagerPeriodsFragment
        }
      }
    }
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
  ${REIMBURSEMENTS_ITEM_FRAGMENT}
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
  ${BUDGET_MANAGER_PERIODS_FRAGMENT}
`;

/**
 * Taken from what the hook returns, so a field changed there changes the props of the components
 * built on these types.
 */
export type BudgetManagerData = ReturnType<typeof useBudgetManagerData>;
export type ManagedBudget = NonNullable<BudgetManagerData["budget"]>;

/** A budget with its current period and the ones next to it, and what its reader may do there. */
export function useBudgetManagerData(budgetId: string) {
  const { record: budget, data, ...result } = useRecord(BUDGET_MANAGER_QUERY, "Budget", { variables: { budgetId } });
  // Until there is data, the reader and the company are undefined, and what follows has to bear
  // that.
  const { currentUser } = data ?? {};
  const company = currentUser?.company;
  const allowsGroups = company?.settings?.allowBudgetGroups;
  // Kept until the budget or the group setting changes, so the array stays the same one between
  // renders.
  const periods = useMemo(() => {
    if (!budget) return [];
    const { type, retired, pastPeriods, currentPeriods, futurePeriods } = budget;
    // What groups give to their budgets in time to come isn't settled before it comes.
    const hasFuture = !allowsGroups && !retired;
    // A monthly budget that isn't retired, in a company without groups, can give three entries:
    // past, current, future. A one-time budget leaves out the past one, and a company with groups
    // the future one. Whatever is left out or has no entry turns into undefined and is filtered
    // away, so a position in the list doesn't tell which period it is.
    return [type !== "ONE_TIME" && pastPeriods, currentPeriods, hasFuture && futurePeriods]
      .map((found) => (found ? found.edges[0]?.node : undefined))
      .filter(isDefined);
  }, [budget, allowsGroups]);
  return {
    ...result,
    budget,
    /** The backend has answered, and knows no such budget. */
    isGone: !!data && !budget,
    periods,
    currentUser,
    /** The company began with one budget for everything. It may have made others beside it since. */
    hasDefaultBudget: !!company?.defaultBudget,
    /** This budget is that one. */
    isDefault: !!budget && budget.id === company?.defaultBudget?.id,
    hasReimbursements: IsReimbursementsEnabledFragmentToValue(company),
  };
}
