/*
 * Shows the first tab screen in the demo app, once plainly and once as an administrator with a
 * filter on reviews.
 */
import { DemoCoreApp } from "~/app/core/testing/DemoCoreApp";
import * as routes from "../routes";

export default { title: "Zathen/Transactions" };

/**
 * Taken by position, so another screen put first would replace it in both stories.
 */
const Transactions = routes.tabScreens[0]!.component;

export const Employee = () => (
  <DemoCoreApp routes={routes}>
    <Transactions route={{}} />
  </DemoCoreApp>
);

/** Sees everybody's, and approves several at once. */
export const Administrator = () => (
  <DemoCoreApp email="admin@corvena.test" routes={routes}>
    <Transactions route={{ params: { filters: { reviewStatuses: ["NEEDS_MY_APPROVAL"] } } }} />
  </DemoCoreApp>
);
