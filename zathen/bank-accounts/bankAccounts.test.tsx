/*
 * Drives the bank account screens in a browser, pressing and typing as a user would, against a
 * sandbox store. Each test signs a phone in before it opens the app, then checks the words on the
 * screen, and some read the store too. Through meet a test can refuse an operation or watch what
 * is sent.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, field, shown } from "~/testing/screen";
import { BankAccounts } from "./list/BankAccounts";
import * as routes from "./routes";

/**
 * Relies on the sandbox holding such an account; otherwise this is undefined and the test breaks
 * at the first field it reads.
 */
const accountWith = ({ sandbox }: Awaited<ReturnType<typeof openSignedInPhone>>, lastFour: string) =>
  sandbox.store.all("BankAccount").find((account) => account.bankAccountNumberLastFour === lastFour)!;

async function openAccounts(email?: string) {
  const phone = await openSignedInPhone(email);
  await openCoreApp(<BankAccounts />, routes);
  return phone;
}

test("another account becomes the primary one, and the list tells so", async () => {
  const phone = await openAccounts("admin@corvena.test");
  await page.getByText("Reserve").click();
  await button("more actions").click();
  await button("Set as primary account").click();
  await shown("Operating ••••4821");
  await button("Yes, confirm primary account").click();
  await shown("Reserve ••••7730 is now your primary account.");
  // A toast could appear without any change, so the store is asked as well.
  expect(accountWith(phone, "7730").paymentBankAccount?.isPrimary).toBe(true);
  await button("back button").click();
  // Name and mark must stand in the same button, so another account's "Primary" wouldn't pass.
  await expect.element(page.getByRole("button", { name: /^Reserve.*Primary/ })).toBeVisible();
});

test("a bank is taken away with its accounts, and whoever did it is back at the list", async () => {
  await openAccounts("admin@corvena.test");
  // Opened on top of the list, so that there is a list to come back to.
  openScreen("ManageBankConnectionScreen", { connectionGuid: "connection-1-2", companyId: btoa("Company:1") });
  await button("more actions").last().click();
  // The sheet and the dialog use the same label: the first press opens the dialog, the second
  // confirms it.
  await button("Delete bank connection").click();
  await button("Delete bank connection").click();
  await shown("Marram Credit Union connection successfully deleted.");
  await expect.element(page.getByText("Manage connection")).not.toBeInTheDocument();
  await expect.element(page.getByText("Checking ••••3356")).not.toBeInTheDocument();
});

test("a setting that is refused goes back to what it was", async () => {
  const phone = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  const account = accountWith(phone, "1907");
  openScreen("AccountDetailsScreen", { accountId: account.id });
  const enabled = page.getByRole("switch", { name: "Enable account" });
  await expect.element(enabled).toBeChecked();
  // The refusal is an ordinary response with a GraphQL errors array, not a broken connection.
  phone.meet("UpdateCompanyBankConnection", async () => Response.json({ errors: [{ message: "refused" }] }));
  await enabled.click();
  await shown("There was an error updating your account.");
  await expect.element(enabled).toBeChecked();
  phone.meet("", (answer) => answer());
  await enabled.click();
  await shown("Account disabled.");
  // The switch says "enable" while the store keeps isHidden, so off on the screen is true here.
  expect(account.bankIntegrationDetail?.isHidden).toBe(true);
});

test("an account is added once by the number that was pasted, whatever stands between its digits", async () => {
  const { meet, sandbox } = await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  const sent = vi.fn();
  // The spy notes the input, and answer() still lets the sandbox reply, so both the digits sent
  // and the outcome can be checked.
  meet("CreateGiactBankAccount", (answer, { input }) => {
    sent(input);
    return answer();
  });
  const onGiactNeedsVerified = vi.fn();
  async function link() {
    // Read anew on each run: the second list holds the account that the first run added, which
    // turns "added!" into "is linked already."
    const linkedIds = sandbox.store.all("BankAccount").map(({ id }) => id);
    openScreen("LinkManualBankAccountNavigator", {
      screen: "ManuallyLinkBankAccountScreen",
      params: { companyUuid: "company-1", linkedIds, onGiactNeedsVerified },
    });
    await field("Routing number").fill("0110 0001 5");
    await field("Account number").first().fill("1234 5678 9012 34567");
    // Dashes here and spaces above: both must count as the same number.
    await field("Re-enter account number").fill("1234-5678-9012-34567");
    await field("Bank name").fill("Fjord Bank");
    await field("Bank account holder's name").fill("Harbour Lane Studios");
    // All text is filled in by now, and only the account type is missing.
    await expect.element(button("Continue")).toBeDisabled();
    await page.getByText("Select").click();
    await button("Business Checking").click();
    await button("Continue").click();
  }
  await link();
  await shown("Checking ••••4567 added!");
  // Checked before the second run, which sends the same numbers again.
  expect(sent).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ bankRoutingNumber: "011000015", bankAccountNumber: "12345678901234567" }),
  );
  await link();
  await shown("Checking ••••4567 is linked already.");
  expect(onGiactNeedsVerified).not.toHaveBeenCalled();
});

test("whoever may not see the accounts sees none, also where there is no way back", async () => {
  await openAccounts("member@corvena.test");
  await shown("Admin access required to view page.");
  await expect.element(page.getByText("Operating")).not.toBeInTheDocument();
});
