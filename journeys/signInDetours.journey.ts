/*
 * Goes through the sign-ins that need more than a password and a PIN: a new device, a forgotten
 * password and an identity check. The first two read the codes and links that the demo backend has
 * sent from its mailbox, in place of a real phone or e-mail account. They first wait for the
 * screen that announces a message, so that the newest one is the one they need.
 */
import type { Page } from "playwright-core";
import { test } from "vitest";
import { openApp } from "./phone";
import { choosePin, enterPin, logIn, seeHome } from "./signIn";

type Message = { code: string; link: string };

/** What the demo company's backend sent last. */
async function newestMessage(page: Page): Promise<Message> {
  // The leading slash replaces the page's path and keeps its origin, so this works from whichever
  // page of the app is open.
  const mailbox = await page.request.get(new URL("/sandbox/mailbox.json", page.url()).href);
  // The newest message comes first. With an empty mailbox this is undefined, and the caller fails
  // when it reads a property of it.
  return (await mailbox.json())[0];
}

const tap = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).tap();

test("a phone that is new to the service takes a code and an e-mailed link", async () => {
  const page = await openApp();
  await logIn(page, "new-device@corvena.test");
  await page.getByText("sent to +14155550142.").waitFor();
  await page.getByLabel("Verification code").fill((await newestMessage(page)).code);
  await tap(page, "Next");
  await page.getByText("Verify this device via email").waitFor();

  const mail = await page.context().newPage();
  // The mailbox is read anew, after the wait for the e-mail step, since the newest message before
  // that was the one with the code.
  await mail.goto((await newestMessage(page)).link);
  await mail.getByText("Your device has been verified.").waitFor();
  // Both pages belong to one browser context and share its storage. That is why the first page is
  // later asked to enter this PIN, not to create one.
  await choosePin(mail, "1379");
  await seeHome(mail, "Nadia");

  await page.bringToFront(); // where the login has waited
  await enterPin(page, "Enter PIN", "1379");
  await seeHome(page, "Nadia");
});

test("somebody who has forgotten their password sets a new one through a link, which works once", async () => {
  const page = await openApp();
  await page.getByLabel("Email").fill("member@corvena.test");
  await tap(page, "Trouble logging in?");
  await tap(page, "Reset password");
  await page.getByText("Password reset email has been sent.").waitFor();

  const { link } = await newestMessage(page);
  await page.goto(link);
  await page.getByLabel("New password", { exact: true }).fill("five nonsense words");
  await page.getByLabel("Confirm new password").fill("five nonsense words");
  await tap(page, "Save");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");

  // The same link as above, which has served its purpose and must now be refused. The new sign-in
  // outlasts the refusal, so only the PIN is asked for.
  await page.goto(link);
  await page.getByText("Request expired").waitFor();
  await tap(page, "No, thanks");
  await enterPin(page, "Enter PIN", "1379");
  await seeHome(page, "Mina");
});

test("whoever must be identified gives a number, and waits for the answer behind the lock", async () => {
  const page = await openApp();
  await logIn(page, "identity-failed@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("Federal regulations require us").waitFor();
  await page.goBack(); // leads nowhere
  await tap(page, "Continue");
  await page.getByLabel("Date of birth").fill("04121990");
  await page.getByLabel("I do not have a SSN").tap();
  await page.getByLabel("Passport number").fill("C01X00T47");
  await page.getByLabel("I do not have a SSN").tap(); // it turned up: the passport isn't sent
  await page.getByLabel("Social security number").fill("123456789");
  await tap(page, "Submit");
  await page.getByText("•••-••-6789").waitFor();
  await tap(page, "Confirm");
  // A locator is looked up afresh at each use, so this one serves both before the lock and after
  // it.
  const waiting = page.getByRole("heading", { name: "Verifying your identity" });
  await waiting.waitFor();

  await tap(page, "Okay");
  await tap(page, "Unlock");
  await enterPin(page, "Enter PIN", "1379");
  await waiting.waitFor();
});
