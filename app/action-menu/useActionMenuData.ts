/*
 * Fetches the signed-in user and turns the answer into the flags by which actions are picked, next
 * to the user itself, from which the actions take their budget and company. The permissions come
 * first, as they decide whether the query asks for reward points.
 */
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { usePermittedActions } from "../core/permissions/usePermittedActions";
import { UserRole } from "../core/schemaEnums";

export const BOTTOM_TAB_ACTION_MENU_QUERY = gql<"BottomTabActionMenuQuery">`
  query BottomTabActionMenuQuery($canViewRewards: Boolean!) {
    currentUser {
      id
      frozen
      frozenReason
      budgetOwner
      companyAdmin
      primaryRole
      company {
        id
        redeemablePoints @include(if: $canViewRewards)
        allowOffCyclePayment
        billingInfo {
          id
          accruedBalance
        }
        defaultBudget {
          id
        }
        reimbursementsInfo {
          id
          active
        }
        rewardsPolicy {
          isPointsActive
          redeemableAfter
        }
      }
      budgets(first: 1, role: NONE) {
        edges {
          node {
            id
          }
        }
      }
    }
  }
`;

/** What decides which quick actions somebody gets. */
export function useActionMenuData() {
  const { permittedActions } = usePermittedActions();
  // Until the permissions are known this is false, and the answer lacks redeemablePoints.
  const { data, loading } = useQuery(BOTTOM_TAB_ACTION_MENU_QUERY, {
    variables: { canViewRewards: Boolean(permittedActions?.rewardsPolicyView) },
  });
  const user = data?.currentUser;
  // Without a user every role flag is false. A reload while a user is at hand doesn't count as
  // loading.
  return {
    user,
    loading: loading && !user,
    permittedActions,
    isAdmin: Boolean(user?.companyAdmin),
    isBudgetOwner: Boolean(user?.budgetOwner),
    isBookkeeper: user?.primaryRole === UserRole.BOOKKEEPER,
    /** They are in a budget that isn't theirs. */
    isBudgetMember: Boolean(user?.budgets?.edges.length),
  };
}

export type ActionMenuData = ReturnType<typeof useActionMenuData>;
