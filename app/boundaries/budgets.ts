import { setBudgetsBoundary } from "~/zathen/budgets/boundary";
import { lazyScreen } from "../core/navigation/lazyScreen";

/** What the budgets' screens show of cards. */
export const fillBudgets = () =>
  setBudgetsBoundary({
    CardTransactions: lazyScreen(() =>
      import("~/zathen/cards/details/CardTransactions").then((file) => file.CardTransactions),
    ),
    CardActionMoreButton: lazyScreen(() =>
      import("~/zathen/cards/actions/CardActionMoreButton").then((file) => file.CardActionMoreButton),
    ),
  });
