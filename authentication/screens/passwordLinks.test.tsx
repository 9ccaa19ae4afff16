/*
 * Walks through the sign-in screens in a browser, along the ways that start with a forgotten
 * password or an opened link. Each test gets its own phone from openSignInScreens, sends events to
 * its machine or clicks, and then waits for a state, a text or the list of alerts. Where a
 * connection has to fail, the mocked fetch rejects a single call, and the ones after it work as
 * before.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { authClient } from "../client/CorvenaAuthClient";
import { openSignInScreens } from "../testing/openSignInScreens";

const logInButton = button("Log In");

type Phone = Awaited<ReturnType<typeof openSignInScreens>>;

/**
 * Sends the event without waiting for what follows, so a test has to wait for a state or a text
 * itself before it relies on the screen.
 */
const openLink = ({ machine }: Phone, token: string, tokenType: "ResetPassword" | "SetPassword" = "ResetPassword") =>
  machine.send({ type: "SET_PASSWORD_SCREEN_REQUESTED", token, tokenType });

async function save(password: string) {
  // Has to be exact: otherwise the label "Confirm new password" would match as well, and the
  // locator would find two fields.
  await page.getByLabelText("New password", { exact: true }).fill(password);
  await page.getByLabelText("Confirm new password").fill(password);
  await button("Save").click();
}

test("a reset e-mail is reported as sent only when it was", async () => {
  const phone = await openSignInScreens();
  const askForHelp = { type: "FORGOT_PASSWORD_SCREEN_REQUESTED", email: "member@corvena.test" } as const;
  // A locator looks the text up anew at each expectation, so the same one serves for its absence
  // and later for its presence.
  const sent = page.getByText("Password reset email has been sent.");

  await phone.send(askForHelp, "forgotPassword");
  vi.mocked(fetch).mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await button("Reset password").click();
  await vi.waitFor(() => expect(phone.alerts).toEqual(["No Network."]));
  await button("back button").click();
  await phone.until("loggedOut");
  // Checked only after the machine is back in loggedOut, where the successful request further down
  // shows this very text.
  await expect.element(sent).not.toBeInTheDocument();

  await phone.send(askForHelp, "forgotPassword");
  await button("Reset password").click();
  await expect.element(sent).toBeVisible();
  await expect.element(logInButton).toBeVisible();
});

test("a refused password says why, and the next one logs in", async () => {
  const phone = await openSignInScreens();
  await phone.send({ type: "FORGOT_PASSWORD_SCREEN_REQUESTED" }, "forgotPassword");
  await phone.send({ type: "RESET_PASSWORD_EMAIL_REQUESTED", email: "member@corvena.test" }, "loggedOut");
  openLink(phone, (await phone.mail()).token);
  // The first two passwords are refused one after the other on the same screen, which shows that a
  // refusal leaves the form usable and that its reason is replaced by the next one.
  await save("corvena-demo");
  await shown("You cannot use your current password. Please try a different password.");
  await save("password123");
  await shown("Another site or app has reported this password as compromised. Please try a different password.");
  await save("x".repeat(101));
  await shown("Your password has been successfully reset.");
  await phone.until("chooseSecondaryAuth");
});

test("the back key leaves a signed-in person signed in, whose new password was set", async () => {
  const phone = await openSignInScreens();
  await phone.logIn("member@corvena.test", "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  // The link belongs to another account than the one signed in. Only so can the username at the
  // end tell whether the back key kept the first person's session.
  await authClient.requestResetPasswordEmail("manager@corvena.test");
  openLink(phone, (await phone.mail()).token);
  await save("five random words");
  await shown("Password reset successfully");
  await userEvent.keyboard("{Escape}");
  await phone.until("loadingApp");
  expect(phone.context.username).toBe("member@corvena.test");
});

test("a link that was used meanwhile leads to another one", async () => {
  const phone = await openSignInScreens();
  await authClient.requestResetPasswordEmail("member@corvena.test");
  const { token } = await phone.mail();
  openLink(phone, token);
  await phone.until("setPassword");
  // Uses up the token behind the screen's back, after the machine has already accepted it in
  // setPassword. So it is the save that finds it spent, not the check at the opening.
  await authClient.resetPassword("typed in another tab", token, false);
  await save("five random words");
  await button("Submit new password reset request").click();
  await shown("We can help!");
  // The sheet alone tells of the spent link; an alert on top of it would make this list longer.
  expect(phone.alerts).toEqual([]);
});

test("passwords must be long enough and typed twice alike", async () => {
  const phone = await openSignInScreens();
  openLink(phone, (await phone.mail()).token, "SetPassword"); // somebody was invited
  await shown("Set your password");
  const [first, second] = [
    page.getByLabelText("New password", { exact: true }),
    page.getByLabelText("Confirm new password"),
  ];
  // Nine characters, typed alike: only the length can hold Save back here.
  await first.fill("123456789");
  await second.fill("123456789");
  await expect.element(button("Save")).toBeDisabled();
  await shown("10 characters or more");
  // Now the first field has ten characters and the second still nine, so only the mismatch holds
  // Save back.
  await first.fill("1234567890");
  await expect.element(button("Save")).toBeDisabled();
  await second.fill("1234567890");
  await expect.element(button("Save")).toBeEnabled();
});

test.each([
  ["ResetPassword", "Submit new password reset request"],
  ["SetPassword", "Request new invitation"],
] as const)(
  "an expired link (%s) leads to another one or back to the login, however it is closed",
  async (type, more) => {
    const phone = await openSignInScreens();
    openLink(phone, "expired", type);
    await expect.element(button(more)).toBeVisible();
    await userEvent.keyboard("{Escape}"); // as the phone's back key
    await phone.until("loggedOut");
    await expect.element(logInButton).toBeVisible();

    // The same link once more on the same phone, now left through the button of the sheet instead
    // of the back key.
    openLink(phone, "expired", type);
    await button(more).click();
    await shown("We can help!");
    await button("back button").click();
    await expect.element(logInButton).toBeVisible();
    // The login must not merely lie over the password form: the form has to be gone from the page.
    await expect.element(button("Save")).not.toBeInTheDocument();
  },
);

test.each(["ResetPassword", "SetPassword"] as const)(
  "without a connection nobody is told that their link has expired (%s)",
  async (type) => {
    const phone = await openSignInScreens();
    vi.mocked(fetch).mockRejectedValueOnce(new TypeError("Failed to fetch"));
    openLink(phone, "valid perhaps", type);
    // Compares the whole list, so a second alert, such as one about an expired link, would fail
    // the test.
    await vi.waitFor(() => expect(phone.alerts).toEqual(["No Network."]));
    await phone.until("loggedOut");
  },
);
