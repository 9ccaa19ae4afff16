import { BudgetPeriodForm } from "./BudgetPeriodForm";

type BudgetCreateProps = {
  /** Makes a group of budgets. */
  group?: boolean;
  /** The group to begin in. */
  parentBudgetId?: string;
  parentBudgetName?: string | null;
};

export const BudgetCreate = (props: BudgetCreateProps) => <BudgetPeriodForm {...props} />;
