import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import * as routes from "./routes";
import { TransactionsTabViewScreen } from "./TransactionsTabViewScreen";

test("an employee sees their own purchases by day, the newest first", async () => {
  await openSignedInPhone("member@corvena.test");
  await openCoreApp(<TransactionsTabViewScreen />, routes);
  await expect.element(page.getByRole("button", { name: /^Copper Gull Coffee.*Pending/ }).first()).toBeVisible();
  const days = page.getByRole("heading").elements();
  const dates = days.map((day) => Date.parse(day.textContent)).filter(Boolean);
  expect(dates.length).toBeGreaterThan(3);
  expect(dates).toEqual(dates.toSorted((one, other) => other - one));
});
