/*
 * Reads the current user's company and reduces it to the few values that rule screens need.
 */
import { gql, useQuery } from "~/app/core/graphql";

export const AUTOMATION_RULES_QUERY = gql<"AutomationRulesQuery">`
  query AutomationRulesQuery {
    currentUser {
      id
      company {
        id
        budgets(first: 1) {
          totalCount
        }
        permittedActions {
          automatedRulesCreate
        }
      }
    }
  }
`;

/** Whose rules these are, and whether they can be changed. */
export function useRulesCompany() {
  const { data, instead } = useQuery(AUTOMATION_RULES_QUERY);
  const { id, budgets, permittedActions } = data?.currentUser?.company ?? {};
  // Without data the id is undefined, the count 0 and canEdit false, so editing stays closed until
  // the permission is known.
  return {
    companyId: id,
    budgetCount: budgets?.totalCount ?? 0,
    canEdit: !!permittedActions?.automatedRulesCreate,
    instead,
  };
}
