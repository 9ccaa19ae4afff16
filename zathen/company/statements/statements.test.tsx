/*
 * Opens the statements of a company as a signed-in person in a test browser and uses them as that
 * person would, by pressing texts and reading what appears. The tests differ in who signs in,
 * which company is shown and which billing frequency it has. The phone has to be opened before the
 * app is.
 */
import { expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { shown } from "~/testing/screen";
import * as routes from "../routes";
import { Statements } from "./Statements";

test("a statement lists what its own line has bought, and nothing of the company's other one", async () => {
  setProductAnalytics({ track() {} });
  // What the registry was given would outlast this test, so it is emptied again however the test
  // ends.
  onTestFinished(() => setProductAnalytics({}));
  await openSignedInPhone("bookkeeper@corvena.test");
  await openCoreApp(<Statements companyId={btoa("Company:1")} billingFrequency="monthly" />, routes);
  await page.getByText("Mastercard").first().click();
  await shown("Mastercard Statement");
  await page.getByTestId("statement transactions details").click();
  // The rows may come later than the press, hence the polling.
  await expect.poll(() => page.getByTestId("list").getByRole("button").elements().length).toBe(2);
});

test("statements of another kind are shown by choice", async () => {
  await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<Statements companyId={btoa("Company:1")} billingFrequency="monthly" />, routes);
  // A locator looks again at each use, so after the choice it finds whatever range is then the
  // first.
  const newest = page.getByText(/^\d+\/\d+\/\d{4} - /).first();
  await expect.element(newest).toBeVisible();
  // Kept as text now, since the same place shows another range later on.
  const monthly = newest.element().textContent;
  await page.getByText("View by").click();
  await page.getByText("Semi-monthly").click();
  await shown("Date range");
  await expect.element(newest).not.toHaveTextContent(monthly);
});

test("after a new billing cycle the former statements, which are of another kind, can still be chosen", async () => {
  await openSignedInPhone("overdue@corvena.test");
  await openCoreApp(<Statements companyId={btoa("Company:3")} billingFrequency="weekly" />, routes);
  await shown("Your first weekly statement will be arriving soon.");
  await page.getByText("View by").click();
  await page.getByText("Monthly").click();
  await shown("Date range");
});
