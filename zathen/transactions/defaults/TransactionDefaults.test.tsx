/*
 * Runs the defaults screen in a browser for a signed-in phone, whose requests can be answered
 * differently by operation name through meet. One test chooses a value, has the next save refused
 * and then clears the first; the other has the query fail and then lets it through.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { TransactionDefaults } from "./TransactionDefaults";

/**
 * Matches the start of the name only, so the button is still found when more text follows the
 * label.
 */
const category = () => page.getByRole("button", { name: /^Category/ });
const choose = async (value: string) => {
  await expect.poll(() => page.getByRole("radio").elements()).toEqual([]); // the former choice may still be on its way
  await category().click();
  await page.getByRole("radio", { name: value }).click();
};

test("a default is chosen and taken back; one that can't be saved is what it was", async () => {
  const { meet } = await openSignedInPhone();
  await openCoreApp(<TransactionDefaults />);
  await choose("Meals");
  await expect.element(category()).toHaveTextContent("Meals");

  // Response.json answers with status 200, so this is a refusal inside a GraphQL answer and not a
  // lost connection.
  meet("SetUserDefaultTagValue", async () => Response.json({ errors: [{ message: "busy" }] }));
  await choose("Travel");
  await shown("Your transaction default could not be saved. Please try again later.");
  await expect.element(category()).toHaveTextContent("Meals");
  await category().click();
  await expect.element(page.getByRole("radio", { name: "Meals" })).toBeChecked();
  // Pressing the choice that is already checked takes it back, which leaves the placeholder.
  await page.getByRole("radio", { name: "Meals" }).click();
  await expect.element(category()).toHaveTextContent("Choose one");
});

test("defaults that can't be loaded aren't taken for none", async () => {
  const { meet } = await openSignedInPhone();
  // A TypeError is what fetch rejects with when the network fails.
  meet("TransactionDefaultsQuery", () => Promise.reject(new TypeError("Failed to fetch")));
  await openCoreApp(<TransactionDefaults />);
  await expect.element(button("Try again")).toBeVisible();
  meet("TransactionDefaultsQuery", (answer) => answer());
  await button("Try again").click();
  await expect.element(category()).toBeVisible();
});
