/*
 * Signs in as users with different roles and checks which tabs each one is offered, and in which
 * order. The expected strings hold labels, not ids, with the five places of the bar first.
 */
import { expect, test } from "vitest";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { routeNames } from "../core/navigation/routeNames";
import { getStartupUserData } from "../user/getStartupUserData";
import { AllTabs, buildDefaultTabOptions } from "./allTabs";

const usual = "Home, Transactions, Quick actions, Virtual cards, More";

test.each([
  [
    "admin@corvena.test",
    `${usual}, Company, Budgets, Rewards, Reimbursements, Automation Rules, Requests, People, Insights, Bank Accounts`,
  ],
  ["manager@corvena.test", `${usual}, Budgets, Reimbursements, Requests, People, Insights`],
  ["member@corvena.test", `${usual}, Budgets, Reimbursements, Requests`],
  [
    "bookkeeper@corvena.test",
    "Home, Transactions, Company, Budgets, More, Reimbursements, Automation Rules, Requests, People, Insights",
  ],
  ["lena@fernhill.test", `${usual}, Your Funds, Reimbursements, Requests`], // whose company has one budget
])("what %s gets once the app has all screens", async (email, expected) => {
  await openSignedInPhone(email);
  const user = (await getStartupUserData())!;
  // Some first routes depend on the user, so they are worked out for the one who is signed in.
  const firstRoutes = Object.values(AllTabs).map(({ initialRoute }) =>
    typeof initialRoute === "function" ? initialRoute(user) : initialRoute,
  );
  // A tab is left out while there is no way to its first route, so each route is registered before
  // the tabs are built.
  for (const route of firstRoutes) routeNames.add(route);
  const tabs = buildDefaultTabOptions(user).map(({ tabLabel }) => tabLabel);
  expect(tabs.join(", ")).toBe(expected);
});
