/*
 * Shows the sum spent from a budget with tags for its state and the user's role. An owner or an
 * admin view gets the whole budget's total for the active period, labelled "total spent"; others
 * get what they spent themselves, labelled "spent". A retired budget is tagged "Deleted" if it is
 * a group or lies in one, otherwise "Retired".
 */
import { StyleSheet, View } from "react-native";
import { RoleTag } from "~/app/core/budgets";
import { gql } from "~/app/core/graphql";
import type { BudgetTotalSpentFragment } from "~/generated/api";
import { formatUsCurrency, StyledText, Tag, useTheme } from "~/lumbrel/src";

export const BUDGET_TOTAL_SPENT_FRAGMENT = gql<"BudgetTotalSpentFragment">`
  fragment BudgetTotalSpentFragment on Budget {
    id
    retired
    isBudgetGroup
    parentBudgetId
    userSpentForBudgetPeriod
    activeBudgetPeriod {
      id
      totalSpent
    }
    permittedActions {
      budgetManager
    }
  }
`;

type TotalSpentProps = {
  budget: BudgetTotalSpentFragment;
  /** What everybody has spent, also for who doesn't own the budget. */
  isAdminView?: boolean;
};

/** Says of a budget what was spent from it, for lists where that matters more than what is left. */
export function BudgetListItemSubTitleTotalSpent({ budget, isAdminView = false }: TotalSpentProps) {
  const { spacing } = useTheme();
  const { retired, isBudgetGroup, parentBudgetId, activeBudgetPeriod } = budget;
  const isOwner = budget.permittedActions?.budgetManager;
  // An admin view widens the sum but not the role: the owner tag still depends on isOwner alone.
  const seesAll = isAdminView || isOwner;
  const spent = seesAll ? activeBudgetPeriod?.totalSpent : budget.userSpentForBudgetPeriod;
  return (
    <View style={[styles.line, { gap: spacing.spacing1x }]}>
      <StyledText.BodySmall>
        {formatUsCurrency(spent)} {seesAll ? "total spent" : "spent"}
      </StyledText.BodySmall>
      {retired && <Tag.Inactive text={isBudgetGroup || parentBudgetId ? "Deleted" : "Retired"} />}
      {isOwner && <RoleTag isOwner />}
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" } });
