/*
 * Runs the company page and the frozen account sheet in a browser, signed in as people with
 * different roles and company states. Each test signs in first, then opens the app with the
 * company routes, and then reads the screen as a user would. Together they cover who may see or
 * pay what, the switch between tabs, the way out of a freeze and a failed request.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { Company } from "./Company";
import { CompanyTabs } from "./companyTabs";

/**
 * Passes at once if the text isn't there yet, so a test should first wait for something that
 * proves the page has loaded. The result is a promise and has to be awaited.
 */
const missing = (text: string) => expect.element(page.getByText(text)).not.toBeInTheDocument();

test("a bookkeeper reads what is due, and is offered no way to pay it", async () => {
  await openSignedInPhone("bookkeeper@corvena.test");
  await openCoreApp(<Company selectedTab={CompanyTabs.PAYMENTS} />, routes);
  await page.getByText(/^Payment of .* is due by/).click();
  await missing("Make a payment");
  await missing("Payment Settings");
  await expect.element(button("more actions")).not.toBeInTheDocument();
});

// Each section has one "Credit limit" row, so three of them mean two programs and their
// combination. Counting elements doesn't wait, which is why the combined heading is awaited first.
test("what is due is that of the line, and all lines together make the company's", async () => {
  await openSignedInPhone("admin@corvena.test");
  await openCoreApp(<Company />, routes);
  await shown("Combined credit lines");
  const amounts = page.getByText("Credit limit").elements().length;
  expect(amounts).toBe(3);
});

test("who may see nothing of the company's account is told so", async () => {
  await openSignedInPhone("member@corvena.test");
  await openCoreApp(<Company />, routes);
  await shown("We can't show you this");
});

// The second call names a screen that is already open and differs only in its parameter, so the
// page has to react to a changed tab and not just to its first one.
test("a link to another tab is followed on a page that is open already", async () => {
  await openSignedInPhone("admin@corvena.test");
  await openCoreApp(null, routes);
  openScreen("Company");
  await shown("Combined credit lines");
  openScreen("Company", { selectedTab: CompanyTabs.STATEMENTS });
  await shown("Date range");
});

// The clicks on plain text serve as waits for it to appear. After the payment the sheet is opened
// a second time and must show the new state: still frozen, nothing past due and no button to pay.
test("a frozen company finds the way to pay, and reads what comes then", async () => {
  await openSignedInPhone("overdue@corvena.test");
  await openCoreApp(null, routes);
  openScreen("CompanyFrozenBottomSheet");
  await page.getByText(/^We froze your account because your payment of \$[\d,.]+ is \d+ day/).click();
  await button("Pay now").click();
  await page.getByTestId("make payment").click();
  await page.getByTestId("make payment confirm button").click();
  await shown("Payment submitted!");
  // The sheet may be opened again only after the payment flow has given way to the page below it.
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  openScreen("CompanyFrozenBottomSheet");
  await shown("Your account is frozen");
  await page.getByText(/^Nothing is past due any more/).click();
  await expect.element(button("Pay now")).not.toBeInTheDocument();
});

// The failing answer is set up before the app opens, so the sheet's first request already meets
// it. An unknown status must end in an error message, never in the good news.
test("nobody reads that their account is active because the answer got lost", async () => {
  const { meet } = await openSignedInPhone("overdue@corvena.test");
  meet("CompanyFreezeCreditInfoQuery", () => Promise.reject(new TypeError("Failed to fetch")));
  await openCoreApp(null, routes);
  openScreen("CompanyFrozenBottomSheet");
  await shown("We can't reach our servers");
  await missing("We reactivated your account.");
});
