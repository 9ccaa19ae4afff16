/*
 * Loads one member's allocation with its user, budget and period, and derives the facts that the
 * member views share. A single query brings in the current reader too, so permissions and amounts
 * come from the same answer. The helpers are plain functions over the loaded allocation: they tell
 * its state, the physical card to show, and whether the member is the budget's last owner.
 */
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { isDefined } from "~/app/core/formatting";
import { gql, useRecord } from "~/app/core/graphql";
import { PERSON_FRAGMENT } from "~/app/core/people";
import { USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT } from "~/app/core/permissions";
import type { BudgetMemberDetailsQuery } from "~/generated/api";

/**
 * The small page sizes suit the questions asked. Two owners are enough to tell one from several,
 * which is what isOnlyOwner compares, so asking for fewer would make every owner look like the
 * last. One pending request is enough to know that there is any, and $budgetId keeps requests for
 * other budgets out.
 */
export const BUDGET_MEMBER_DETAILS_QUERY = gql<"BudgetMemberDetailsQuery">`
  query BudgetMemberDetailsQuery($allocationId: ID!, $budgetId: ID!) {
    currentUser {
      id
      ...UserHasRestrictedPermissionsFragment
    }
    allocation: node(id: $allocationId) {
      id
      ... on UserAllocation {
        isOwner
        retired
        shareBudgetFunds
        limit
        balance
        availableFunds
        totalSpendForPeriod
        recurringAmount
        funderAmount
        expiresAt
        user {
          id
          ...PersonFragment
          allCards(first: 10, types: [PHYSICAL]) {
            edges {
              node {
                id
                lastFour
                activationStatus
                permittedActions {
                  viewSensitive
                }
              }
            }
          }
          sentUserAllocationRequests(first: 1, resolution: [PENDING], budgetIds: [$budgetId]) {
            edges {
              node {
                id
              }
            }
          }
        }
        budget {
          id
          type
          periodInterval
          shareFunds
          isDefault
          ...BudgetAvailableAmountFragment
          permittedActions {
            changeRoles
            removeBudgetUser
            updateAllocations
          }
          owners: users(first: 2, role: MANAGER, excludeImplied: true) {
            edges {
              node {
                id
              }
            }
          }
        }
        budgetPeriod {
          id
          activationState
          displayStartDate
          displayEndDate
        }
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
  ${PERSON_FRAGMENT}
  ${USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT}
`;

/**
 * Narrows the result of the node lookup, which can be of other types too, to the one that carries
 * the fields selected above.
 */
export type MemberAllocation = Extract<BudgetMemberDetailsQuery["allocation"], { __typename: "UserAllocation" }>;

/** Of what is over, only what was spent is left: the rest went back to the budget. */
export const stateOf = ({ retired, budget, budgetPeriod }: MemberAllocation) =>
  retired || budget?.retired ? "budget_activation_past" : budgetPeriod?.activationState;

/** What a member has in one period of a budget, and what its reader may do about it. */
export function useBudgetMemberDetails(allocationId: string, budgetId: string) {
  // Takes data out of the rest, so callers get the allocation and the current user by name, next
  // to the remaining state of the request.
  const {
    record: allocation,
    data,
    ...result
  } = useRecord(BUDGET_MEMBER_DETAILS_QUERY, "UserAllocation", {
    variables: { allocationId, budgetId },
    needs: ["activeBudgetPeriod"],
  });
  return { ...result, allocation, currentUser: data?.currentUser };
}

/** The card that somebody carries, or the one that is on its way to them. */
export function physicalCardOf({ user }: MemberAllocation) {
  const cards = (user?.allCards?.edges ?? []).map(({ node }) => node).filter(isDefined);
  // Finds the first card with a given status, in the order the backend sent them.
  const cardThatIs = (status: string) => cards.find(({ activationStatus }) => activationStatus === status);
  // An activated card wins wherever it stands: of a NOT_ACTIVATED card followed by an ACTIVATED
  // one, the second is returned. With neither status among the cards the result is undefined.
  return cardThatIs("ACTIVATED") ?? cardThatIs("NOT_ACTIVATED");
}

/** Without this member the budget would have no owner. */
export const isOnlyOwner = ({ isOwner, budget }: Pick<MemberAllocation, "isOwner" | "budget">): boolean =>
  !!isOwner && (budget?.owners?.edges.length ?? 0) < 2;
