/*
 * Stories for the forms that create, edit and copy a budget, manage a group's owners and send
 * funds, and for a budget's history. Each mounts its form in the demo app with the feature's
 * routes. Most sign in as the administrator, while the history story passes no email and leaves
 * the user to the demo app.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import { logPress } from "~/lumbrel/stories/logPress";
import { BudgetCreate } from "../form/BudgetCreate";
import { BudgetEdit } from "../form/BudgetEdit";
import { BudgetHistory } from "../history/BudgetHistory";
import { GroupManageOwners } from "../owners/GroupManageOwners";
import * as routes from "../routes";
import { SendFunds } from "../send/SendFunds";

export default { title: "Zathen/Budgets/Forms" };

/**
 * Base64 of the type and number joined by a colon: id("Budget", 1) encodes "Budget:1" as
 * "QnVkZ2V0OjE=".
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const admin = { email: "admin@corvena.test", routes };
/**
 * The order of the numbers must match the names: 1 is studio, 6 productions and 7 lighthouse. The
 * cast states that there are three strings, which the plain array type that map returns doesn't
 * carry.
 */
const [studio, productions, lighthouse] = [1, 6, 7].map((number) => id("Budget", number)) as [string, string, string];

/** Inside a group, whose interval it follows. */
export const NewBudget = () => (
  <DemoCoreApp {...admin}>
    <BudgetCreate parentBudgetId={productions} parentBudgetName="Productions" />
  </DemoCoreApp>
);

/** Its group has a target: so must the budget. */
export const Settings = () => (
  <DemoCoreApp {...admin}>
    <BudgetEdit budgetId={lighthouse} />
  </DemoCoreApp>
);

export const Copy = () => (
  <DemoCoreApp {...admin}>
    <BudgetEdit isCopy budgetId={studio} />
  </DemoCoreApp>
);

export const Owners = () => (
  <DemoCoreApp {...admin}>
    <GroupManageOwners groupId={productions} />
  </DemoCoreApp>
);

export const Send = () => (
  <DemoCoreApp {...admin}>
    <SendFunds
      budgetId={studio}
      selectedPeople={[{ id: id("User", 3), displayName: "Mina Osei" }]}
      onComplete={logPress}
    />
  </DemoCoreApp>
);

/** What a member may see of it. */
export const History = () => (
  <DemoCoreApp routes={routes}>
    <BudgetHistory budgetId={studio} canViewBudgetHistory={false} />
  </DemoCoreApp>
);
