/*
 * Loads what a person or card has of a budget and derives the flags by which the page decides what
 * to offer. The query starts from an allocation id if there is one, and otherwise from the budget,
 * where the reader's first active allocation is taken. Both ways use the same fragment, so
 * everything after that is shared. The neighbouring periods in it are cleaned of empty nodes and
 * trimmed by periodsAround. The exported types follow from what the hook returns, so changing a
 * field there changes what the menus and sections receive.
 */
import { CARD_EXPIRY_FRAGMENT } from "~/app/core/cards";
import { IsReimbursementsEnabledFragmentToValue, REIMBURSEMENTS_ITEM_FRAGMENT } from "~/app/core/company";
import { isDefined } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "~/app/core/permissions";
import type { AllocationDetailsFragment, AllocationPeriodFragment } from "~/generated/api";
import { ALLOCATION_PERIOD_FRAGMENT } from "../periods/fragments";
import { periodsAround } from "./periodsAround";

/**
 * Two neighbours on each side are enough, since periodsAround reaches at most two periods in
 * either direction. Raising that reach means raising both `first: 2` here. The user's budgets
 * serve the manager's menu, which looks there for somebody who has already rejoined.
 */
const ALLOCATION_DETAILS_FRAGMENT = gql<"AllocationDetailsFragment">`
  fragment AllocationDetailsFragment on UserAllocation {
    id
    ...AllocationPeriodFragment
    isOwner
    retired
    recurringAmount
    funderAmount
    card {
      id
      name
      frozen
      ...CardExpiryFragment
    }
    user {
      id
      ...PersonFragment
      budgets(first: 100) {
        edges {
          node {
            id
          }
        }
      }
    }
    precedingBudgetPeriodAllocations(first: 2) {
      edges {
        node {
          id
          ...AllocationPeriodFragment
        }
      }
    }
    subsequentBudgetPeriodAllocations(first: 2) {
      edges {
        node {
          id
          ...AllocationPeriodFragment
        }
      }
    }
    budget {
      id
      name
      description
      retired
      limitless
      isCarryOver
      permittedActions {
        changeRoles
        removeBudgetUser
        updateAllocations
        viewHistory
      }
      owners: users(first: 25, role: MANAGER, excludeImplied: true) {
        edges {
          node {
            id
            ...PersonFragment
          }
        }
      }
    }
  }
  ${ALLOCATION_PERIOD_FRAGMENT}
  ${CARD_EXPIRY_FRAGMENT}
  ${PERSON_FRAGMENT}
`;

/**
 * The ids are required variables, so they are sent even when unused, and the two flags keep the
 * server from looking up a node for them. `allocation` and `budget` exclude each other through the
 * same flag, while `card` is independent of both.
 */
export const BUDGET_PERSON_DETAILS_QUERY = gql<"BudgetPersonDetailsQuery">`
  query BudgetPersonDetailsQuery(
    $currentAllocation: ID!
    $budgetId: ID!
    $hasAllocationId: Boolean!
    $cardId: ID!
    $hasCardId: Boolean!
  ) {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
      company {
        id
        defaultBudget {
          id
        }
        settings {
          allowBudgetGroups
        }
        ...ReimbursementsItemFragment
      }
    }
    allocation: node(id: $currentAllocation) @include(if: $hasAllocationId) {
      id
      ...AllocationDetailsFragment
    }
    card: node(id: $cardId) @include(if: $hasCardId) {
      id
    }
    budget: node(id: $budgetId) @skip(if: $hasAllocationId) {
      id
      ... on Budget {
        myUserAllocations(active: true, first: 1) {
          edges {
            node {
              id
              ...AllocationDetailsFragment
            }
          }
        }
      }
    }
  }
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
  ${REIMBURSEMENTS_ITEM_FRAGMENT}
  ${ALLOCATION_DETAILS_FRAGMENT}
`;

/**
 * Describes just enough of a connection to fit both the preceding and the subsequent one.
 */
type Parts = { edges: { node: AllocationPeriodFragment | null }[] } | null | undefined;

/**
 * A missing connection gives an empty list. The backend's order is kept.
 */
const partsIn = (connection: Parts) => (connection?.edges ?? []).map(({ node }) => node).filter(isDefined);

export type PersonDetails = ReturnType<typeof useBudgetPersonDetails>;
export type ShownAllocation = NonNullable<PersonDetails["allocation"]>;

/** What a person or a vendor card has of a budget. With a budget alone it is what the reader has of it. */
export function useBudgetPersonDetails(allocationId = "", budgetId = "", cardId = "") {
  const {
    record: asked,
    data,
    ...result
  } = useRecord(BUDGET_PERSON_DETAILS_QUERY, allocationId ? "UserAllocation" : "Budget", {
    variables: {
      currentAllocation: allocationId,
      budgetId,
      hasAllocationId: !!allocationId,
      cardId,
      hasCardId: !!cardId,
    },
    needs: ["allocation.budget", "allocation.budgetPeriod", "budget.myUserAllocations"],
  });
  const { currentUser } = data ?? {};
  const company = currentUser?.company;
  // Asked by budget, the allocation lies one level deeper. A reader without an active one there
  // ends up with undefined, just like an allocation that wasn't found.
  const found = asked?.__typename === "Budget" ? asked.myUserAllocations?.edges[0]?.node : asked;
  const allocation = found ?? undefined;

  const isRetired = !!(allocation?.retired || allocation?.budget?.retired);
  // Future periods are withheld from companies that allow budget groups and from anything retired.
  // While the company's settings are unknown, they count as not allowing groups.
  const hasFuture = !company?.settings?.allowBudgetGroups && !isRetired;
  // isGone needs data, so it stays false while loading or after a failure without data. isOwn asks
  // for a user first, because two missing ids would otherwise pass as equal.
  return {
    ...result,
    allocation,
    /** The backend has answered, and there is nothing to show. */
    isGone: !!data && !allocation,
    isRetired,
    /** Who sees what a vendor card has may not see what was bought with it. */
    canReadCard: !!data?.card,
    /** The same person's parts of the nearest periods, the oldest first. */
    periods: allocation ? partsAround(allocation, hasFuture) : [],
    currentUser,
    /** Theirs are the funds, or the vendor card: others only look. */
    isOwn: !!allocation?.user && allocation.user.id === currentUser?.id,
    /** The one that the company began with for everything, if it did. */
    defaultBudgetId: company?.defaultBudget?.id,
    hasReimbursements: IsReimbursementsEnabledFragmentToValue(company),
  };
}

function partsAround(allocation: AllocationDetailsFragment, hasFuture: boolean): AllocationPeriodFragment[] {
  // A budget that carries over shows this one allocation alone, whatever neighbours the backend
  // returns.
  if (allocation.budget?.isCarryOver) return [allocation];
  const preceding = partsIn(allocation.precedingBudgetPeriodAllocations);
  const subsequent = partsIn(allocation.subsequentBudgetPeriodAllocations);
  // Nothing is sorted here: periodsAround relies on both lists arriving with the nearest first.
  // From a current period with future ones allowed, it yields one before, the shown one and one
  // after.
  return periodsAround<AllocationPeriodFragment>(allocation, { preceding, subsequent }, hasFuture);
}
