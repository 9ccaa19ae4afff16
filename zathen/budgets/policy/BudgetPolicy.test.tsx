/*
 * Opens the budget policy modal in a browser against a signed-in sandbox phone and reads the
 * sentences it shows. One test changes the stored policy before opening; the other breaks the
 * connection, then restores it and retries.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { ViewBudgetPolicyModal } from "./ViewBudgetPolicyModal";

const policyOf = (number: number) => <ViewBudgetPolicyModal budgetId={btoa(`Budget:${number}`)} />;

test("the largest single purchase is told of, also where any merchant will do", async () => {
  const { store } = (await openSignedInPhone("member@corvena.test")).sandbox;
  // Amounts are stored in cents: 50_000 is shown as $500.00.
  store.entity("BudgetPolicy", 3, { maxTxSize: 50_000 });
  await openCoreApp(policyOf(3), routes);
  await shown("Budget members are able to spend money on any type of transaction.");
  await shown("No more than $500.00 on any single transaction.");
});

test("nobody is told that receipts aren't needed because a connection failed", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  // Requests are made to fail only after sign-in, which needs them itself.
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  await openCoreApp(policyOf(1), routes);
  await shown("We can't reach our servers");
  // query() looks just once, so this has to follow the wait for the error message.
  expect(page.getByText("When do people need receipts?").query()).toBeNull();
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await page.getByText("Try again").click();
  await button("When do people need receipts?").click();
  await shown("will require a receipt to be submitted.");
});
