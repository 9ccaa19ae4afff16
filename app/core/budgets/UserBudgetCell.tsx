/*
 * Renders one of somebody's budgets as a row, with BudgetTitle for its name and BudgetSubtitle for
 * its money and role. Its place among the groups shows in one of two ways: useNesting indents it
 * under a section's heading, or, with inlineLineage, the groups' names stand above the title and
 * the indent is dropped.
 */
import { View } from "react-native";
import type { UserBudgetCellFragment } from "~/generated/api";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { gql } from "../graphql/gql";
import { BudgetSubtitle } from "./BudgetSubtitle";
import { BudgetTitle, useNesting } from "./BudgetTitle";
import { BUDGET_AVAILABLE_AMOUNT_FRAGMENT } from "./whatIsLeft";

export const USER_BUDGET_CELL_FRAGMENT = gql<"UserBudgetCellFragment">`
  fragment UserBudgetCellFragment on Budget {
    id
    ...BudgetAvailableAmountFragment
    isDefault
    name
    parentBudgetId
    lineage {
      id
      name
    }
    permittedActions {
      viewAllocations
    }
  }
  ${BUDGET_AVAILABLE_AMOUNT_FRAGMENT}
`;

/** The groups around a budget. One alone is told by the section that the budget stands in. */
function lineageText({ lineage }: UserBudgetCellFragment): string {
  const names = (lineage ?? []).map(({ name }) => name ?? "");
  if (names.length < 2) return "";
  // Groups A, B and C give "A>...>C", and A and B give "A>B". However many lie between the first
  // and the last, one "..." stands for them.
  return [names[0], ...(names.length > 2 ? ["..."] : []), names.at(-1)].join(">");
}

type UserBudgetCellProps = {
  budget: UserBudgetCellFragment;
  onPress?(): void;
  /**
   * Without it the arrow shows just when there is an onPress.
   */
  navArrowMode?: NavArrowMode;
  /** Names the groups around the budget, for a list without sections. */
  inlineLineage?: boolean;
};

/** One of somebody's budgets, with what they can spend from it. */
export function UserBudgetCell({ budget, onPress, navArrowMode, inlineLineage = false }: UserBudgetCellProps) {
  const { spacing } = useTheme();
  const lineage = inlineLineage ? lineageText(budget) : "";
  // Called even where inlineLineage drops the result, because it uses a hook and hooks can't be
  // conditional.
  const nesting = useNesting(budget);
  // Together with isBudgetGroup this picks the word for a retired budget: "Deleted" for a group or
  // a budget inside one, "Retired" for one that stands alone.
  const isInGroup = !!budget.parentBudgetId;
  return (
    <ListItemNormal
      testID="your budgets row"
      title={<BudgetTitle budget={budget} lineage={lineage} />}
      customTitleStyles={inlineLineage ? undefined : nesting}
      subtitle={
        <View style={{ marginLeft: lineage ? spacing.spacing3x : 0 }}>
          <BudgetSubtitle budget={budget} endedAs={budget.isBudgetGroup || isInGroup ? "Deleted" : "Retired"} />
        </View>
      }
      navArrowMode={navArrowMode ?? (onPress ? NavArrowMode.Visible : NavArrowMode.Invisible)}
      onPress={onPress}
    />
  );
}
