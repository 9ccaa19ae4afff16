/*
 * Drives the address and date-of-birth forms as a user would, opening them by route name over an
 * otherwise empty app. The tests compare what the forms show with the user's record in the sandbox
 * store, which they also change beforehand where a form needs a certain start. Every test ends
 * back on the route beneath the form.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";

/**
 * Since mina is the record in the store itself, a test that reads it after a click sees what was
 * saved, not what the form displays.
 */
async function openPhone() {
  const phone = await openSignedInPhone();
  await openCoreApp(null, routes);
  return { ...phone, mina: phone.sandbox.store.entity("User", 3) };
}

/**
 * Polls, because a form takes a moment to close after the click.
 */
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

test("whoever takes their company's address keeps their own, whatever they had begun to type", async () => {
  const { mina } = await openPhone();
  // Kept from before the form opens, so that the last line can show by identity that the address
  // was not replaced.
  const own = mina.defaultOrMostRecentlyUpdatedAddress;
  const onClose = vi.fn();
  openScreen("addressRequestFormModal", { onClose });
  await field("City").fill("Bang");
  await page.getByRole("switch").click();
  // Turning the switch changes nothing in the store until Save is pressed.
  expect(mina.useCompanyMailingAddress).toBeFalsy();
  await button("Save").click();
  await atHome();
  expect(onClose).toHaveBeenCalledOnce();
  expect(mina.useCompanyMailingAddress).toBe(true);
  expect(mina.defaultOrMostRecentlyUpdatedAddress).toBe(own);
});

test("the question for an address can be left twice; then it is the company's", async () => {
  const { mina } = await openPhone();
  for (const _ of ["once", "twice"]) {
    openScreen("addressRequestFormScreen", { autoSaveCompany: true });
    await button("Cancel").click();
    await atHome();
  }
  // Two cancels have left the setting alone; the third, below, turns it on and says so in an
  // alert.
  expect(mina.useCompanyMailingAddress).toBeFalsy();
  openScreen("addressRequestFormScreen", { autoSaveCompany: true });
  await button("Cancel").click();
  await shown("Company address will be used");
  expect(mina.useCompanyMailingAddress).toBe(true);
  await button("Ok").click();
  await atHome();
});

test("a date of birth that can't be saved is tried again or skipped", async () => {
  const { meet, mina } = await openPhone();
  // Emptied first, so that the date found at the end must come from this form.
  mina.dateOfBirth = null;
  const onCompleted = vi.fn();
  meet("UpdateUserMutation", async () => Response.json({ errors: [{ message: "refused" }] }));
  openScreen("dateOfBirthRequestForm", { onCompleted });
  await field("Date of birth").fill("01/31/2020");
  await expect.element(button("Submit")).toBeDisabled();
  await field("Date of birth").fill("01/31/1990");
  await button("Submit").click();
  await button("Confirm").click();
  await button("Try again").click();
  // From here the handler lets the real answer through, so the second Confirm succeeds where the
  // first was refused.
  meet("", (answer) => answer());
  await button("Confirm").click();
  await atHome();
  // The refused attempt must not count as completion.
  expect(onCompleted).toHaveBeenCalledOnce();
  expect(mina.dateOfBirth).toBe("1990-01-31");
});
