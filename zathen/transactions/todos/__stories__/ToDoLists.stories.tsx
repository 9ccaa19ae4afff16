/*
 * Renders both to-do screens inside the demo app, without `removeItem`, which they take as
 * optional.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import * as routes from "../../routes";
import { TransactionTodosApproveDenyScreen } from "../TransactionTodosApproveDenyScreen";
import { TransactionTodosIncompleteScreen } from "../TransactionTodosIncompleteScreen";

export default { title: "Zathen/Transactions/To-do lists" };

/** Several are selected by a long press, or by "Select". */
export const ToReview = () => (
  <DemoCoreApp email="manager@corvena.test" routes={routes}>
    <TransactionTodosApproveDenyScreen />
  </DemoCoreApp>
);

export const ToComplete = () => (
  <DemoCoreApp routes={routes}>
    <TransactionTodosIncompleteScreen />
  </DemoCoreApp>
);
