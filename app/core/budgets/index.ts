/** Budgets in lists and pickers, and what is left of one. */

export { BudgetAvailableAmount } from "./BudgetAvailableAmount";
export { BudgetItemStatusList } from "./BudgetItemStatusList";
export { BudgetSectionList, groupHeading } from "./BudgetSectionList";
export { BUDGET_SELECTOR_CELL_FRAGMENT, BudgetSelectorCell } from "./BudgetSelectorCell";
export { BudgetSubtitle } from "./BudgetSubtitle";
export { BudgetsList } from "./BudgetsList";
export { BudgetTitle, useNesting } from "./BudgetTitle";
export { BudgetWarning, BufferWarning } from "./BufferWarning";
export { formatBudgetSelectorSections, groupPath } from "./budgetSections";
export { PagedBudgets, useBudgetSearch } from "./PagedBudgets";
export { RoleTag } from "./RoleTag";
export { USER_BUDGET_CELL_FRAGMENT, UserBudgetCell } from "./UserBudgetCell";
export { useBudgetOpener } from "./useBudgetOpener";
export { ZeroStateBudget, ZeroStateBudgetAdmin } from "./ZeroStateBudgets";
