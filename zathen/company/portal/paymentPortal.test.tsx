/*
 * Drives the payment portal in a browser against a sandbox backend, to check that money is taken
 * once, for the right line and by somebody who may pay. openPortal signs in, opens the amount
 * screen for a line and returns newPayments, which several tests compare at the end to see what
 * really reached the store. The screen speaks of dollars and the store of cents, so $285.00 there
 * is 28_500 here. Tests about other users or links sign in by themselves.
 */
import { mapValues } from "es-toolkit";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { setFeatureFlagsService } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, field, shown } from "~/testing/screen";
import * as routes from "../routes";

/**
 * Uuids of lines that the sandbox starts with. Nobody has to type for the second one, as its
 * default amount is $285.00.
 */
const visa = "program-1";
const mastercard = "program-4";

async function openPortal(companyProgramUuid: string) {
  // Answers every flag that is asked for with true, so the tests don't depend on flag settings.
  setFeatureFlagsService({ fetchFlags: async (flags) => mapValues(flags, () => true) as typeof flags });
  const phone = await openSignedInPhone("admin@corvena.test");
  const { store } = phone.sandbox;
  // Counts the payments that the sandbox starts with, so that slice can cut them off later. This
  // relies on new payments being added at the end.
  const before = store.all("Payment").length;
  await openCoreApp(null, routes);
  openScreen("PaymentPortalNavigator", {
    screen: "SingleProgramAmountSelection",
    params: { companyProgramUuid },
  });
  // Reads the store on each call, so it has to be called after the payment that it is to show.
  const newPayments = () =>
    store
      .all("Payment")
      .slice(before)
      .map(({ companyProgram, amount }) => [companyProgram?.uuid, amount]);
  return { ...phone, store, newPayments };
}

/**
 * Retries until the route has changed, since the result is shown for a while before the app goes
 * home.
 */
const atHome = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

async function payAmount(amount: string) {
  await field("Custom amount").fill(amount);
  await page.getByTestId("make payment").click();
}

test("whoever presses twice pays once, for the line that they have chosen", async () => {
  const { newPayments } = await openPortal(mastercard);
  await button("Pay $285.00").click();
  const submit = button("Submit payment of $285.00");
  await expect.element(submit).toBeEnabled();
  // Both clicks go straight to the element without an await between them, so the second comes
  // before the first can have been answered. Awaited clicks would leave time for the button to
  // change.
  const element = submit.element() as HTMLElement;
  element.click();
  element.click();
  await shown("Payment submitted!");
  await atHome();
  expect(newPayments()).toEqual([[mastercard, 28_500]]);
});

test("an answer that got lost leaves nobody before a button that pays again", async () => {
  const { meet, newPayments } = await openPortal(visa);
  // The sandbox carries out the payment first, and only then does the request fail. The app sees
  // an error although the money is on its way.
  meet("CreateBalancePaymentMutation", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  await payAmount("12.50");
  await button("Submit payment of $12.50").click();
  await shown("Did that work?");
  await atHome();
  // The list holds the payment whose answer was lost, and no second one.
  expect(newPayments()).toEqual([[visa, 1250]]);
});

test("what a colleague has paid in the meantime isn't paid again", async () => {
  const { store, newPayments } = await openPortal(mastercard);
  await button("Pay $285.00").click();
  await expect.element(button("Submit payment of $285.00")).toBeEnabled();
  // An existing payment lends its other fields to the new one. Its id is left out, so that the
  // copy doesn't pose as the same payment.
  const [payment] = store.all("Payment").filter(({ companyProgram }) => companyProgram?.uuid === mastercard);
  const { id: _, ...details } = payment!;
  // Pending and not posted, like a payment that was made a moment ago. The app isn't told, so its
  // confirm screen still offers the old amount.
  store.add("Payment", { ...details, amount: 28_500, status: "PENDING", postedAt: null });
  await button("Submit payment of $285.00").click();
  await shown("What is due has changed");
  await expect.element(page.getByTestId("make payment")).not.toHaveTextContent("$285.00");
  // The single new payment is the colleague's, put into the store by hand above; the app has added
  // none.
  expect(newPayments()).toHaveLength(1);
});

test("whoever may pay no longer hears that, and not that nothing is due", async () => {
  const { store } = (await openSignedInPhone("member@corvena.test")).sandbox;
  const mina = store.entity("User", 3);
  // Granted before the app opens, so that the confirm button is enabled at first.
  mina.companyAdmin = true;
  await openCoreApp(null, routes);
  openScreen("PaymentPortalNavigator", { screen: "PayOffBalanceScreen" });
  const submit = page.getByTestId("make payment confirm button");
  await expect.element(submit).toBeEnabled();
  // Withdrawn behind the app's back: the button is still enabled, and the refusal shows after the
  // press.
  mina.companyAdmin = false;
  await submit.click();
  await shown("You don't have permission to make this change");
});

test("a payment that is too large leads to the instructions for a transfer", async () => {
  const { newPayments } = await openPortal(visa);
  // $60,000 is far below greatestAmount, so the amount screen lets it pass and the limit is met on
  // submitting.
  await payAmount("60000");
  await button("Submit payment of $60,000.00").click();
  await shown("Payment exceeds weekly limit");
  await button("See wire or ACH instructions").click();
  await shown("Recipient bank information");
  expect(newPayments()).toEqual([]);
});

test("a deposit pays for its own line alone, and its owner is asked when hardly any credit stays", async () => {
  const { store, newPayments } = await openPortal(mastercard);
  await payAmount("600");
  await page.getByText("Payment method").click();
  await page.getByText("Secured deposit").click();
  await shown("$900.00"); // the new credit limit
  await button("Submit payment of $600.00").click();
  await button("Complete payment").click();
  await shown("Payment submitted!");
  // Paying from the deposit creates a SecuredTransfer rather than a Payment, which is why the list
  // of new payments stays empty.
  expect(store.all("SecuredTransfer").at(-1)).toMatchObject({ amount: 60_000, transferType: "PAYMENT" });
  expect(newPayments()).toEqual([]);

  openScreen("PaymentPortalNavigator", {
    screen: "SingleProgramAmountSelection",
    params: { companyProgramUuid: visa },
  });
  await payAmount("600");
  await page.getByText("Payment method").click();
  // Waits until the methods are on the screen. Without this, the check for the missing deposit
  // could pass before anything was drawn.
  await shown("Wire transfer");
  await expect.element(page.getByText("Secured deposit")).not.toBeInTheDocument();
});

test("a prepaid company sees what it has paid already, and isn't asked for it again", async () => {
  const { store, meet } = await openPortal(visa);
  await button("Cancel").click();
  // Changed while the amount screen is closed; opening it again loads the company anew, as its
  // query must be current.
  store.entity("Company", 1).billingSettings!.billingFrequency = "prepay";
  const addFunds = () =>
    openScreen("PaymentPortalNavigator", {
      screen: "SingleProgramAmountSelection",
      params: { companyProgramUuid: visa },
    });
  // Loses the answer after the payment was made, so the company owes a look at what is already on
  // its way.
  meet("CreateBalancePaymentMutation", async (answer) => {
    await answer();
    throw new TypeError("Failed to fetch");
  });
  addFunds();
  await shown("Available funds");
  await payAmount("12.50");
  await button("Submit payment of $12.50").click();
  await shown("Did that work?");
  await atHome();
  addFunds();
  // The 1250 cents are pending although the app saw an error, and the caption counts them for this
  // line.
  await shown("$12.50 on its way");
});

test("keys pass the custom amount without choosing it", async () => {
  await openPortal(mastercard);
  await expect.element(button("Pay $285.00")).toBeEnabled();
  // Focus is set without a click, as somebody using the keyboard would arrive there. The label
  // must still read $285.00 after the tab, which shows that passing through chose nothing.
  (field("Custom amount").element() as HTMLElement).focus();
  await userEvent.tab();
  await expect.element(button("Pay $285.00")).toHaveFocus();
});

test("an amount that was typed for one line doesn't go along to another one, to which a link has led", async () => {
  const { newPayments } = await openPortal(visa);
  await field("Custom amount").fill("5000");
  // Opened while the first line's amount is still typed in, so a screen that kept its state would
  // offer $5,000.00 for the other line.
  openScreen("CompanyProgramSelectorBottomSheet"); // as links do
  await button("Mastercard").click();
  await button("Pay $285.00").click();
  await button("Submit payment of $285.00").click();
  await shown("Payment submitted!");
  await atHome();
  expect(newPayments()).toEqual([[mastercard, 28_500]]);
});

test("whoever may not pay is led home by such a link", async () => {
  await openSignedInPhone("bookkeeper@corvena.test");
  await openCoreApp(null, routes);
  openScreen("CompanyProgramSelectorBottomSheet");
  await atHome();
  // Checked after the arrival at home, because the title's absence would prove little before that.
  await expect.element(page.getByText("Select a line to pay")).not.toBeInTheDocument();
});
