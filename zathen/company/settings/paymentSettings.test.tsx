/*
 * Drives the payment settings in a browser against the sandbox, and checks what is shown as well
 * as what is stored. The tests start from openSettings, which signs in and opens the payment
 * settings, and go on to other screens by a click or by openScreen. A colleague's change is played
 * by writing to the store behind the app's back, and a refusal by answering a named operation
 * through meet.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { noteForeignChange } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { debtOf } from "~/sandbox/books/books";
import { programsOf } from "~/sandbox/company/programs";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";
import { PaymentSettingsScreen } from "./PaymentSettingsScreen";

/**
 * billing is the stored entity itself: tests read it after a save to see what arrived, and write
 * to it to play a colleague. Company 1 must have billing settings, as nothing checks for them.
 */
async function openSettings() {
  const phone = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<PaymentSettingsScreen />, routes);
  const { store } = phone.sandbox;
  return { ...phone, store, billing: store.entity("Company", 1).billingSettings! };
}

/**
 * A locator looks for its element at each use, so it can be declared before the switch is on
 * screen.
 */
const automaticPayments = page.getByRole("switch", { name: "Automatic payments" });

test("automatic payments turn on by a confirmed question, and by nothing else", async () => {
  const { billing } = await openSettings();
  await page.getByText("Automatic payments").click();
  await automaticPayments.click();
  // The switch is on while the question is open, although nothing is saved yet. Cancel has to take
  // it back and leave the store untouched.
  await expect.element(automaticPayments).toBeChecked();
  await button("Cancel").click();
  await expect.element(automaticPayments).not.toBeChecked();
  expect(billing.isAutodraft).toBe(false);

  await automaticPayments.click();
  await button("Confirm").click();
  await shown("Your payment settings were updated.");
  await expect.element(automaticPayments).toBeChecked();
  expect(billing.isAutodraft).toBe(true);
});

test("a refused change is told, and the switch shows what is stored", async () => {
  const { meet, billing } = await openSettings();
  // The refusal comes with status 200 and is told by the errors in the body alone, as GraphQL
  // allows.
  meet("UpdateCompanyBillingCycleSettings", async () => Response.json({ errors: [{ message: "no" }] }));
  openScreen("AutomaticPaymentsScreen");
  await automaticPayments.click();
  await button("Confirm").click();
  await shown("Unable to update payment settings.");
  await button("Cancel").click();
  await expect.element(automaticPayments).not.toBeChecked();
  expect(billing.isAutodraft).toBe(false);
});

test("without a primary account automatic payments can still be turned off, but not on", async () => {
  const { store, billing } = await openSettings();
  Object.assign(store.entity("PaymentBankAccount", 1), { isPrimary: false });
  // Starts from on, since turning off is the one move left without a primary account. Once that is
  // done the switch is disabled.
  billing.isAutodraft = true;
  openScreen("AutomaticPaymentsScreen");
  await automaticPayments.click();
  await button("Confirm").click();
  await expect.element(automaticPayments).toBeDisabled();
  expect(billing.isAutodraft).toBe(false);
});

test("once all is paid the company is billed on another day, and what a colleague turned on stays on", async () => {
  const { store, billing } = await openSettings();
  await page.getByText(/must be paid before billing cycle changes can be made/).click();
  const [payment] = store.all("Payment");
  const { id: _, ...details } = payment!;
  // Pays in every program by a copy of an existing payment, whose id is left out so that the
  // copies don't share it.
  for (const companyProgram of store.all("CompanyProgram")) {
    store.add("Payment", { ...details, companyProgram, amount: 1_000_000, status: "POSTED" });
  }
  openScreen("BillingFrequencyNavigator", { screen: "BillingFrequencySelector" });
  await page.getByText("Weekly").click();
  await page.getByText("Friday").click();
  await button("Save").click();
  await shown("Billed weekly on Friday");
  // Written after the flow has loaded its settings and before Confirm. A save that sent along the
  // isAutodraft it had loaded would turn it off again.
  billing.isAutodraft = true;
  await button("Confirm").click();
  await shown("Your payment settings were updated.");
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(billing).toMatchObject({ billingFrequency: "weekly", billingDayOfWeek: "FRI", isAutodraft: true });
});

test("paying by itself needs a threshold, and an amount within the credit limit", async () => {
  const { store } = await openSettings();
  openScreen("LowBalanceAutopayScreen");
  await page.getByRole("switch", { name: "Low balance autopay" }).click();
  await expect.element(button("Save")).toBeDisabled();
  // Moves the threshold away from 0 first; otherwise Save would stay disabled whatever the amount,
  // and the check on the limit would prove nothing.
  page
    .getByRole("slider")
    .element()
    .dispatchEvent(new KeyboardEvent("keydown", { key: "ArrowRight", bubbles: true }));
  // One cent over the limit. The field takes dollars and the store holds cents, so the 51500 that
  // passes below ends up as 5,150,000.
  await field("Auto pay amount").fill("51500.01");
  await shown("Amount can not be greater than your credit limit");
  await expect.element(button("Save")).toBeDisabled();
  await field("Auto pay amount").fill("51500");
  await button("Save").click();
  await shown("Your payment settings were updated.");
  expect(store.entity("Company", 1).autoPayConfig).toMatchObject({ active: true, autoPayAmount: 5_150_000 });
});

test("what a colleague has just turned off isn't turned on again by another amount", async () => {
  const { store } = await openSettings();
  const company = store.entity("Company", 1);
  company.autoPayConfig = { active: true, autoPayThreshold: 10, autoPayAmount: 500_000 };
  openScreen("LowBalanceAutopayScreen");
  await field("Auto pay amount").fill("6000");
  // From here on the form and the store disagree: the form has an active rule with 600,000 typed
  // in, while the stored one is off. Sending all fields unasked would set active to true again.
  company.autoPayConfig = { active: false, autoPayThreshold: 10, autoPayAmount: 500_000 };
  noteForeignChange();
  await new Promise((resolve) => setTimeout(resolve, 200)); // nothing that is loaded anew gets below what was typed
  await button("Save").click();
  await shown("Low balance autopay has changed");
  expect(company.autoPayConfig).toMatchObject({ active: false, autoPayAmount: 500_000 });
  // Confirming drops the typed amount, and the form shows the rule as the colleague left it.
  await button("Ok").click();
  await expect.element(page.getByRole("switch", { name: "Low balance autopay" })).not.toBeChecked();
});

const payOff = page.getByRole("switch", { name: "Pay off total balance" });

test("another amount leaves alone that a colleague has just chosen it in place of the total balance", async () => {
  const { store } = await openSettings();
  const company = store.entity("Company", 1);
  const config = { active: true, autoPayThreshold: 10, autoPayAmount: 500_000 };
  company.autoPayConfig = { ...config, payOffBalance: true };
  openScreen("LowBalanceAutopayScreen");
  await expect.element(payOff).toBeChecked();
  page
    .getByRole("slider")
    .element()
    .dispatchEvent(new KeyboardEvent("keydown", { key: "ArrowRight", bubbles: true }));
  // The app isn't told of this, so its switch still shows the total balance as chosen. The other
  // three fields are unchanged, so no question comes up, and the save sends the threshold of 11
  // without payOffBalance.
  company.autoPayConfig = { ...config, payOffBalance: false };
  await button("Save").click();
  await shown("Your payment settings were updated.");
  expect(company.autoPayConfig).toEqual({ ...config, autoPayThreshold: 11, payOffBalance: false });
});

test("a backend that can't pay off the total balance isn't asked to", async () => {
  const { store, meet } = await openSettings();
  const company = store.entity("Company", 1);
  company.autoPayConfig = { active: true, autoPayThreshold: 10, autoPayAmount: 500_000 };
  const unknown = 'Cannot query field "payOffBalance" on type "AutoPayConfig".';
  // A refusal counts as an answer: the form opens all the same, just without the switch for the
  // total balance.
  meet("AutopayPayOffQuery", async () => Response.json({ errors: [{ message: unknown }] }, { status: 400 }));
  openScreen("LowBalanceAutopayScreen");
  await field("Auto pay amount").fill("6000");
  await expect.element(payOff).not.toBeInTheDocument();
  await button("Save").click();
  await shown("Your payment settings were updated.");
  // The whole config is compared, so a payOffBalance of true or false that had found its way into
  // the store would fail here.
  expect(company.autoPayConfig).toEqual({ active: true, autoPayThreshold: 10, autoPayAmount: 600_000 });
});

test("whoever has the total balance paid off gives no amount, and all that the company owes is paid", async () => {
  const { store } = await openSettings();
  const company = store.entity("Company", 1);
  // At 100 percent any debt leaves the available credit below the threshold, so saving is enough
  // to set off the payment.
  company.autoPayConfig = { active: true, autoPayThreshold: 100, autoPayAmount: 0 };
  openScreen("LowBalanceAutopayScreen");
  await expect.element(payOff).not.toBeChecked();
  await payOff.click();
  await expect.element(field("Auto pay amount")).not.toBeInTheDocument();
  const rule = "If your available credit dips below 100%, a payment of your total balance will be made from your";
  await shown(`${rule} primary bank account.`);
  await button("Save").click();
  await shown("Your payment settings were updated.");

  // Opened anew, the form has no edits, so the switch now shows the stored choice.
  openScreen("LowBalanceAutopayScreen");
  await expect.element(payOff).toBeChecked();
  // One debt for each of the company's two programs: paying the total balance must clear both, not
  // just the first.
  const owed = programsOf(company).map((program) => debtOf(store, program));
  expect(owed).toEqual([0, 0]);
});
