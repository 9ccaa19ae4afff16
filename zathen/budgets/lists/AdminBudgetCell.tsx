import { BudgetSubtitle, BudgetTitle, useNesting } from "~/app/core/budgets";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "~/app/core/budgets/whatIsLeft";
import { gql } from "~/app/core/graphql";
import type { AdminBudgetCellFragment } from "~/generated/api";
import { ListItem, NavArrowMode, useTheme } from "~/lumbrel/src";

export const ADMIN_BUDGET_CELL_FRAGMENT = gql<"AdminBudgetCellFragment">`
  fragment AdminBudgetCellFragment on Budget {
    id
    ...BudgetAvailableAmountFragment
    isDefault
    name
    parentBudgetId
    lineage {
      id
      name
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

type AdminBudgetCellProps = {
  budget: AdminBudgetCellFragment;
  /** Left out where the row is part of a list to choose from. */
  onPress?(): void;
  isSelected?: boolean;
  showNavArrow?: boolean;
  /** Hangs the budget under the group whose section it stands in. */
  showNesting?: boolean;
};

/** One of the company's budgets, with what it still has to give. */
export function AdminBudgetCell({ budget, onPress, isSelected, showNavArrow, showNesting }: AdminBudgetCellProps) {
  const { colors } = useTheme();
  const nesting = useNesting(budget);
  return (
    <ListItem.Normal
      testID="all budgets row"
      title={<BudgetTitle budget={budget} />}
      customTitleStyles={showNesting && !budget.isBudgetGroup ? nesting : undefined}
      subtitle={<BudgetSubtitle budget={budget} forCompany />}
      navArrowMode={showNavArrow ? NavArrowMode.Visible : NavArrowMode.Invisible}
      isSelected={isSelected}
      onPressColor={colors.actionHover}
      onPress={onPress}
    />
  );
}
