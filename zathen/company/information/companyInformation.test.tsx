/*
 * Runs the edit form in a browser against a sandbox backend, and checks what ends up stored there.
 * Colleagues' edits are made by sending the same mutation straight to the sandbox, either before
 * the form opens or while it is open. The cases cover which parts get sent, what disables saving,
 * and which simultaneous edits collide.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import type { Sandbox } from "~/sandbox/sandbox";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";

/** What a colleague saves in the meantime. */
const correct = (sandbox: Sandbox, theirs: object) =>
  change(
    sandbox,
    "admin@corvena.test",
    "updateCompanyWithAddresses",
    { id: btoa("Company:1"), ...theirs },
    "company { id }",
  );

/**
 * Changes given here are stored before the app opens, so they belong to what the form loads.
 * Waiting for the city makes sure that the form is filled before a test types into it.
 */
async function openForm(before = {}) {
  const phone = await openSignedInPhone("admin@corvena.test");
  const company = phone.sandbox.store.entity("Company", 1);
  await correct(phone.sandbox, before);
  await openCoreApp(null, routes);
  openScreen("CompanyInformationEditScreen");
  await expect.element(field("City").first()).toHaveValue("Portland");
  return { ...phone, company };
}

const sameForBills = page.getByRole("switch", { name: "Use as billing address" });

test("bills go on following a corrected mailing address, down to the suite", async () => {
  const { company } = await openForm();
  // Nothing differs from the stored data yet, so there is nothing to save.
  await expect.element(button("Save")).toBeDisabled();
  await field("Apt, suite, etc").fill("Suite 14");
  await field("City").fill("Bangor");
  // The switch started out on because both addresses were equal, and editing the mailing address
  // leaves it on. Only one set of address fields is on screen, so the fields need no first or
  // last.
  await expect.element(sameForBills).toBeChecked();
  await button("Save").click();
  await shown("Changes saved successfully.");
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  const corrected = { street1: "400 Harbour Ln", street2: "Suite 14", city: "Bangor" };
  expect(company).toMatchObject({ mailingAddress: corrected, billingAddress: corrected, name: "Harbour Lane Studios" });
});

test("an address that is incomplete isn't saved along with a new time zone", async () => {
  const { company } = await openForm();
  await page.getByText("US/Eastern").click();
  await page.getByText("US/Alaska").click();
  await expect.element(button("Save")).toBeEnabled();
  // An emptied city differs from the stored one, so the address would be sent and its validity
  // counts. Typing "Portland" again removes the difference and leaves the timezone as the only
  // change.
  await field("City").fill("");
  await expect.element(button("Save")).toBeDisabled();
  await field("City").fill("Portland");
  await button("Save").click();
  await shown("Changes saved successfully.");
  expect(company.timezone).toBe("US/Alaska");
});

test("an old address for bills, to which none could be sent now, is in the way of no other", async () => {
  // The stored addresses now differ, so the form opens with the switch off and two sets of fields;
  // the first is the mailing address. Only that one is sent, so the box is never checked.
  const { company } = await openForm({ billingStreet1: "PO Box 5" });
  await field("City").first().fill("Bangor");
  await button("Save").click();
  await shown("Changes saved successfully.");
  expect(company).toMatchObject({ mailingAddress: { city: "Bangor" }, billingAddress: { street1: "PO Box 5" } });
});

test("another address for bills takes back nothing that a colleague has changed meanwhile", async () => {
  const { company, sandbox } = await openForm();
  // Happens after the form took its baseline, so the form still shows the old mailing street and
  // timezone.
  await correct(sandbox, { mailingStreet1: "1 Quay St", timezone: "US/Alaska" });
  // Switching off reveals the billing fields, which makes the last city the one for bills. Just
  // the billing address is sent, sharing no field with the colleague's changes, so no warning
  // comes and both edits survive.
  await sameForBills.click();
  await field("City").last().fill("Bangor");
  await button("Save").click();
  await shown("Changes saved successfully.");
  expect(company).toMatchObject({
    mailingAddress: { street1: "1 Quay St", city: "Portland" },
    billingAddress: { street1: "400 Harbour Ln", city: "Bangor" },
    timezone: "US/Alaska",
  });
});

test("bills that a colleague has just sent elsewhere don't follow a corrected mailing address", async () => {
  const { company, sandbox } = await openForm();
  await field("Apt, suite, etc").fill("Suite 14");
  // The open form still has the switch on and would send its corrected address for bills too. The
  // colleague's new billing street collides with that, so the save stops at the warning.
  await correct(sandbox, { billingStreet1: "1 Quay St" });
  await button("Save").click();
  await shown("Your company's information has changed");
  await button("Ok").click();
  // Confirming has started the form anew from the stored data, where the addresses now differ. The
  // suite typed earlier is gone and has to be entered again.
  await expect.element(sameForBills).not.toBeChecked();
  await field("Apt, suite, etc").first().fill("Suite 14");
  await button("Save").click();
  await shown("Changes saved successfully.");
  // The second save sends the mailing address alone, so the bills keep the colleague's street and
  // their old suite.
  expect(company).toMatchObject({
    mailingAddress: { street1: "400 Harbour Ln", street2: "Suite 14" },
    billingAddress: { street1: "1 Quay St", street2: "Suite 12" },
  });
});
