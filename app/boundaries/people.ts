import { setPeopleBoundary } from "~/zathen/people/boundary";
import { lazyScreen } from "../core/navigation/lazyScreen";

/** What a colleague's profile shows of budgets and cards. */
export const fillPeople = () =>
  setPeopleBoundary({
    UserBudgets: lazyScreen(() => import("~/zathen/budgets/lists/PersonBudgets").then((file) => file.PersonBudgets)),
    UserWallet: lazyScreen(() => import("~/zathen/cards/wallet/UserWallet").then((file) => file.UserWallet)),
  });
