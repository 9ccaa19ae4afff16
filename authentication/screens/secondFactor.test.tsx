/*
 * Takes the sign-in screens through the second step of a login in a real browser: enrolling an
 * authenticator app or a telephone, and entering a code that was sent. Each test logs in through
 * the form with an address that leads to the case it needs, then works the screens by their labels
 * and texts. The `phone` it gets back shows what lies behind them: the machine's state, the mail
 * with the right code, and the alerts.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { openSignInScreens } from "../testing/openSignInScreens";

const code = page.getByLabelText("Verification code");

async function logIn(email: string) {
  const phone = await openSignInScreens();
  await page.getByLabelText("Email").fill(email);
  await page.getByLabelText("Password", { exact: true }).fill("corvena-demo");
  await button("Log In").click();
  return phone;
}

test("an authenticator app is enrolled with a new key each time, and its code taken as it was copied", async () => {
  const phone = await logIn("enroll@corvena.test");
  await page.getByText("Authenticator app", { exact: true }).click();
  // The shown key may hold zero-width spaces between its base32 characters, so its text need not
  // equal the bare key.
  const key = page.getByText(/^[A-Z2-7\u200b]{30,}$/);
  await expect.element(key).toBeVisible();
  const firstKey = key.element().textContent;
  await button("Next").click();
  await code.fill("000000");
  await button("Verify").click();
  await shown("Incorrect or expired verification code.");

  await button("Back").click();
  await phone.until("mfaSetupInProgress");
  // The key can be absent while the new one is fetched. Falling back to `firstKey` makes that
  // count as unchanged, so the poll only ends on a different key.
  await expect.poll(() => key.query()?.textContent ?? firstKey).not.toBe(firstKey);
  await button("Next").click();
  const { code: right } = await phone.mail();
  // A code such as 123456 goes in as "123 456", and must be accepted without its blank.
  await code.fill(`${right.slice(0, 3)} ${right.slice(3)}`);
  await button("Verify").click();
  await phone.until("chooseSecondaryAuth");
});

test("the number is sent with its country's prefix, and kept when it is refused", async () => {
  const phone = await logIn("enroll-sms@corvena.test");
  const number = page.getByLabelText("Phone number");
  await page.getByText("United States +1").click();
  await page.getByPlaceholder("Search").fill("44");
  await page.getByText("United Kingdom").click();
  await number.fill("2079460958");
  await button("Next").click(); // the demo company sends no messages there
  await vi.waitFor(() => expect(phone.alerts).toEqual(["Invalid phone number."]));
  await expect.element(number).toHaveValue("20 7946 0958");
});

test("a code that the phone reads from a text message is sent without a tap", async () => {
  let deliver = (_: unknown) => {};
  vi.stubGlobal("OTPCredential", class {});
  // Both replacements come before the login, as the code screen may ask for a message as soon as
  // it opens.
  vi.spyOn(navigator.credentials, "get").mockReturnValue(
    new Promise((resolve) => {
      deliver = resolve as typeof deliver;
    }),
  );
  const phone = await logIn("sms@corvena.test");
  await shown("sent to +14155550142.");
  // The code comes inside a sentence and has to be picked out of it.
  deliver({ code: `Your code is ${(await phone.mail()).code}.` });
  await phone.until("chooseSecondaryAuth");
});

test("another code is only promised when it was sent, and whoever cancels is logged out", async () => {
  const phone = await logIn("sms@corvena.test");
  await shown("Resend Code");
  phone.machine.send({ type: "RENEW_AUTH_REQUESTED" }); // there is no session yet: the screen stays
  // Only the next request fails, so the second press gets through.
  vi.mocked(fetch).mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await button("Resend Code").click();
  await vi.waitFor(() => expect(phone.alerts).toEqual(["No Network."]));
  await button("Resend Code").click();
  await expect.element(button("A New Code Has Been Sent!")).toBeDisabled();
  await button("Cancel").click();
  await phone.until("loggedOut");
});
