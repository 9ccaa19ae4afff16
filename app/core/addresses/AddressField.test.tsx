/*
 * Presses an address field in a browser page and compares the clipboard with the single line
 * expected for each address.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "../testing/openCoreApp";
import { AddressField } from "./AddressField";

const salem = { street1: "5 Elm St", street2: "", city: "Salem", state: "OR", zipCode: "12345" };

// The name stays out of the copied text, and a zip code shown on its own line is still joined with
// a space.
test.each([
  [{ name: "Ada Quillen", ...salem }, "5 Elm St Salem, OR 12345"],
  [{ ...salem, zipCodeOnSeperateLine: true }, "5 Elm St Salem, OR 12345"],
  [{ zipCode: "12345" }, "12345"],
])("a press copies the address of %o", async (address, text) => {
  await openCoreApp(<AddressField {...address} />);
  await page.getByRole("button").click();
  await expect.element(page.getByText("Address copied to clipboard.")).toBeVisible();
  expect(await navigator.clipboard.readText()).toBe(text);
});
