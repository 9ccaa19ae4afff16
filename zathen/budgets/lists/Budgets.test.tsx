/*
 * Opens the budgets screen in a browser as a signed-in user and checks which tab it starts in and
 * what a search finds. Each test goes through openAs, which signs in before it opens the app and
 * then waits for a search box, so the checks run on a screen that is drawn.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { shown } from "~/testing/screen";
import * as routes from "../routes";
import { Budgets } from "./Budgets";

async function openAs(email: string, props: Parameters<typeof Budgets>[0] = {}) {
  await openSignedInPhone(email);
  await openCoreApp(<Budgets {...props} />, routes);
  await expect.element(page.getByRole("searchbox").first()).toBeVisible();
}

/**
 * Undefined when there is no selected tab, as for the member, who gets the list without tabs.
 */
const selectedTab = () =>
  page
    .getByRole("tab")
    .elements()
    .find((tab) => tab.getAttribute("aria-selected") === "true")?.textContent;

test.each([
  ["member@corvena.test", {}, undefined],
  ["member@corvena.test", { initialTabIndex: 1 }, undefined],
  ["admin@corvena.test", {}, "Your budgets"],
  ["admin@corvena.test", { initialTabIndex: "2" }, "Retired budgets"],
  ["admin@corvena.test", { initialTabIndex: "old" }, "Your budgets"],
])("%s, who opens it with %j, is in the tab %s", async (email, props, tab) => {
  await openAs(email, props);
  expect(selectedTab()).toBe(tab);
});

test("a search finds budgets inside groups too, and names their groups", async () => {
  await openAs("admin@corvena.test", { initialTabIndex: 1 });
  await shown("Productions");
  // Absence proves something only after the list has come, hence the wait for "Productions" before
  // it.
  expect(page.getByText("Lighthouse film").elements()).toEqual([]);
  await page.getByRole("searchbox").last().fill("light");
  await shown("Lighthouse film");
  await expect.element(page.getByRole("heading", { name: "Productions" })).toBeVisible();
  await page.getByRole("searchbox").last().fill("lightning");
  await shown("Hmmm, we couldn't find it. Try another search");
});
