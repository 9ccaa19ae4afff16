import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import * as routes from "../routes";
import { TransactionsTabViewScreen } from "../TransactionsTabViewScreen";

export default { title: "Zathen/Transactions" };

export const Employee = () => (
  <DemoCoreApp routes={routes}>
    <TransactionsTabViewScreen />
  </DemoCoreApp>
);

/** Sees everybody's, and approves several at once. */
export const Administrator = () => (
  <DemoCoreApp email="admin@corvena.test" routes={routes}>
    <TransactionsTabViewScreen filters={{ reviewStatuses: ["NEEDS_MY_APPROVAL"] }} />
  </DemoCoreApp>
);
