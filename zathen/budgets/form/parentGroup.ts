import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT, leftForLater, mostToAssign } from "~/app/core/budgets/whatIsLeft";
import { gql, useRecord } from "~/app/core/graphql";

export const BUDGET_PERIOD_FORM_QUERY = gql<"BudgetPeriodFormQuery">`
  query BudgetPeriodFormQuery($parentBudgetId: ID!, $skipParentGroupData: Boolean!) {
    currentUser {
      id
      company {
        id
      }
    }
    parentGroup: node(id: $parentBudgetId) @skip(if: $skipParentGroupData) {
      id
      ... on Budget {
        type
        periodInterval
        ...BudgetAvailableAmountFragment
        activeBudgetPeriod {
          id
          displayEndDate
        }
      }
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

/** A group that a budget is in, or is to be put into. Without an id it is none. */
export type ParentChoice = { id: string; name: string | null };

/** What a group has for a budget inside it, in cents. */
export type GroupRoom = { now: number; later: number };

/** The group's own terms, which a budget inside it follows. Without a chosen group there are none. */
export function useEditBudgetSettings(parentBudgetId: string) {
  const { record: group, data } = useRecord(BUDGET_PERIOD_FORM_QUERY, "Budget", {
    variables: { parentBudgetId, skipParentGroupData: !parentBudgetId },
    mustBeCurrent: true,
  });
  return {
    companyId: data?.currentUser?.company?.id,
    group: group && {
      interval: group.periodInterval ?? undefined,
      type: group.type ?? undefined,
      isLimitless: !!group.limitless,
      lastDay: group.activeBudgetPeriod?.displayEndDate,
      room: { now: mostToAssign(group), later: leftForLater(group) } satisfies GroupRoom,
    },
  };
}

export type ParentGroup = NonNullable<ReturnType<typeof useEditBudgetSettings>["group"]>;
