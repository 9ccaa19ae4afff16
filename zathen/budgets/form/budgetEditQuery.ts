/*
 * Fetches a budget period with its budget and turns the two into what the form works with.
 * settingsOf gives the editable settings, editedBudgetOf the facts around them that the form can't
 * change, and copyOf the starting values of a new budget, which it builds on settingsOf. The
 * people of a copy come from a query of their own and are passed in. Amounts are in cents
 * throughout.
 */
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import type { BudgetEditPeriodFragment } from "~/generated/api";
import type { CopiedBudget } from "./BudgetPeriodForm";
import type { EditedBudget, Settings } from "./budgetSettings";
import { isDailyOrWeekly } from "./intervals";

/**
 * Holds all that the functions below read, so a field removed here changes their input type. The
 * query spreads it in both branches, and so a period has the same shape whether the id was that of
 * a period or of a budget.
 */
export const BUDGET_EDIT_PERIOD_FRAGMENT = gql<"BudgetEditPeriodFragment">`
  fragment BudgetEditPeriodFragment on BudgetPeriod {
    id
    displayStartDate
    displayEndDate
    goal
    buffer
    totalSpent
    totalAssigned
    activationState
    nextPeriod {
      id
      goal
      buffer
    }
    budget {
      id
      name
      description
      type
      periodInterval
      isCarryOver
      funderAmount
      recurringGoal
      recurringLimit
      limitless
      limitlessGoal
      expiresAt
      shareFunds
      transferFundsOptions
      autoAddUsers
      isBudgetGroup
      isDefault
      parentBudget {
        id
        name
      }
      company {
        id
        defaultBudget {
          id
        }
      }
      budgetChildrenCount
      permittedActions {
        createLimitIncreaseRequest
        update
      }
    }
  }
`;

// Whoever sees no period edits the one that runs.
export const BUDGET_EDIT_QUERY = gql<"BudgetEditQuery">`
  query BudgetEditQuery($id: ID!) {
    edited: node(id: $id) {
      id
      ... on BudgetPeriod {
        ...BudgetEditPeriodFragment
      }
      ... on Budget {
        activeBudgetPeriod {
          ...BudgetEditPeriodFragment
        }
      }
    }
  }
  ${BUDGET_EDIT_PERIOD_FRAGMENT}
`;

/**
 * Gives at most 100 people at a time; pageInfo and the cursor are there to get the rest. The role
 * is on the edge and not on the person, since it belongs to this budget.
 */
export const BUDGET_COPY_PEOPLE_QUERY = gql<"BudgetCopyPeopleQuery">`
  query BudgetCopyPeopleQuery($budgetId: ID!, $first: Int = 100, $cursor: String) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        users(first: $first, after: $cursor, excludeImplied: true) {
          edges {
            role
            node {
              id
              displayName
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

export type EditedPeriod = BudgetEditPeriodFragment;
/**
 * The budget of a period may be missing in the response. The functions below take one that is
 * there, so the caller has to check first.
 */
type Budget = NonNullable<EditedPeriod["budget"]>;

/**
 * Carrying over wins over any interval the budget also has: such a budget counts as one that
 * doesn't reset. Without either it counts as monthly.
 */
const intervalOf = ({ isCarryOver, periodInterval }: Budget) => (isCarryOver ? "NONE" : (periodInterval ?? "MONTHLY"));

/**
 * A budget without a limit either has a goal that raises alerts or no target at all, which leaves
 * the option undefined. With a limit, any buffer other than 0 means that some overspend is
 * allowed.
 */
function optionOf({ limitless, limitlessGoal }: Budget, buffer: number): Settings["option"] {
  if (limitless) return limitlessGoal ? "TARGET_OPTION_ALLOW_OVERSPEND" : undefined;
  return buffer ? "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT" : "TARGET_OPTION_DECLINE";
}

/** What a budget has for each later period. One that doesn't say has what its next one has. */
function laterOf(budget: Budget, { nextPeriod }: EditedPeriod) {
  const { recurringGoal, recurringLimit, funderAmount } = budget;
  // Days and weeks have a single amount, kept in funderAmount, and no buffer.
  if (isDailyOrWeekly(intervalOf(budget))) return { futureTarget: funderAmount ?? 0, futureBuffer: 0 };
  if (!recurringGoal) return { futureTarget: nextPeriod?.goal ?? 0, futureBuffer: nextPeriod?.buffer ?? 0 };
  // The limit includes the buffer: a goal of 50_000 with a limit of 50_500 gives a buffer of 500.
  // A missing limit would give -50_000, which Math.max turns into 0.
  return { futureTarget: recurringGoal, futureBuffer: Math.max(0, (recurringLimit ?? 0) - recurringGoal) };
}

/** A budget's settings, with the amounts of one of its periods. */
export function settingsOf(period: EditedPeriod, budget: Budget): Settings {
  // Without a limit the target is the goal for alerts, and the period's own goal is not looked at.
  // A goal of 0 there means that there is no target.
  const { limitless, limitlessGoal, parentBudget } = budget;
  const buffer = period.buffer ?? 0;
  return {
    name: budget.name ?? "",
    description: budget.description ?? "",
    hasTarget: !limitless || !!limitlessGoal,
    option: optionOf(budget, buffer),
    target: (limitless ? limitlessGoal : period.goal) ?? 0,
    buffer,
    ...laterOf(budget, period),
    interval: intervalOf(budget),
    parent: { id: parentBudget?.id ?? "", name: parentBudget?.name ?? "" },
    expiresAt: budget.expiresAt ?? 0,
    shareFunds: budget.shareFunds ?? "DO_NOT_SHARE",
    transferFunds: budget.transferFundsOptions ?? "DO_NOT_TRANSFER",
    autoAddUsers: !!budget.autoAddUsers,
  };
}

/**
 * Spent and assigned are added up because a target may not fall below the two together.
 */
export const editedBudgetOf = (period: EditedPeriod, budget: Budget): EditedBudget => ({
  budgetId: budget.id,
  periodId: period.id,
  isGroup: !!budget.isBudgetGroup,
  asksForMore: !!budget.permittedActions?.createLimitIncreaseRequest,
  assignedAndSpent: (period.totalSpent ?? 0) + (period.totalAssigned ?? 0),
  lastDay: period.displayEndDate,
});

/** What a copy begins with. It doesn't expire with its original. */
export function copyOf(
  period: EditedPeriod,
  budget: Budget,
  people: Pick<CopiedBudget["budget"], "owners" | "members">,
): CopiedBudget {
  // The option and the amounts for later periods are left behind; a copy takes the buffer of the
  // given period.
  const { name, buffer, interval, parent, shareFunds, transferFunds, autoAddUsers } = settingsOf(period, budget);
  // Taken from the period's goal even for a budget without a limit, unlike the target in
  // settingsOf.
  const limit = period.goal ?? 0;
  const settings = { limit, buffer, interval, parent, shareFunds, transferFunds, autoAddUsers, expiresAt: 0 };
  return {
    budget: { ...settings, ...people, name: `${name} Copy` },
    type: budget.type ?? undefined,
    lastDay: period.displayEndDate,
    isCarryOver: !!budget.isCarryOver,
  };
}
