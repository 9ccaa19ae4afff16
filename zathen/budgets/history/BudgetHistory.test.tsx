/*
 * Runs the budget history in a browser against the sandbox, signed in as an admin. One test
 * narrows the list by filters and then opens one person's history; the other loses the connection
 * and recovers.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { BudgetHistory } from "./BudgetHistory";

/**
 * Ids are the type and the number in base64, as for the user below.
 */
const studio = btoa("Budget:1");
const titles = () =>
  page
    .getByTestId("history block title")
    .elements()
    .map(({ textContent }) => textContent);

test("the history is filtered by kind and person, and each person's has filters of its own", async () => {
  await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<BudgetHistory budgetId={studio} canViewBudgetHistory />, routes);
  await shown("Mina Osei was sent $150.00 by Marcus Feld");
  await button("Filter Icon").click();
  await page.getByText("Event type").click();
  await page.getByText("Roster changes").click();
  await page.getByText("Name").last().click();
  await page.getByRole("radio", { name: "Marcus Feld" }).click();
  await button("Apply").click();
  // Polled because the list changes only after the filtered answer has come. The order counts,
  // too.
  await expect.poll(titles).toEqual(["Card added", "Ownership edited", "Member added"]);
  await button("delete chip").last().click();
  await shown("Mina Osei was added");

  // The sent funds are no roster change, so seeing them here shows that the filter chosen above
  // wasn't taken over.
  openScreen("budgetHistory", { budgetId: studio, canViewBudgetHistory: true, userId: btoa("User:3") });
  await shown("Mina Osei was sent $150.00 by Marcus Feld");
});

test("without a connection there is another try, and a way back", async () => {
  const { meet, sandbox } = await openSignedInPhone("admin@corvena.test");
  meet("BudgetHistoryQuery", async () => Response.error());
  await openCoreApp(<BudgetHistory budgetId={studio} canViewBudgetHistory />, routes);
  await shown("Try again");
  await expect.element(button("back button")).toBeVisible();
  meet("", async (answer) => answer());
  // Renamed while the error is on the screen, so the new entry can only appear if the button
  // really asks again.
  await change(sandbox, "admin@corvena.test", "updateBudget", { id: studio, name: "The studio" }, "budget { id }");
  await button("Try again").click();
  await shown("Name was changed to The studio by Ada Quillen");
});
