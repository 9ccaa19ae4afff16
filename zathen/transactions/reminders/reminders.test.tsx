/*
 * Runs the reminder flow in a browser against a sandbox backend, from an employee's incomplete
 * purchases to the message screen. Both tests start from writeReminder, which stops with a message
 * typed and nothing sent. One then checks the request and the success toast, and the other uses up
 * the day's reminders behind the screen's back to see how a refusal is handled.
 */
import { beforeEach, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";
import { setFeatureFlagsService } from "~/app/configuration/registries";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { IncompleteUserTransactions } from "../todos/IncompleteUserTransactions";

const admin = "admin@corvena.test";

beforeEach(() => {
  // Turns on reminderMessages and leaves the other flags at their defaults, so nudge-email stays
  // off and PUSH is the expected type.
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, reminderMessages: true }) });
  // The flag service is registered globally, so it is replaced when a test ends, even a failed
  // one.
  onTestFinished(() => setFeatureFlagsService({}));
});

/** An administrator writes to an employee about all that they have left incomplete. */
async function writeReminder() {
  const phone = await openSignedInPhone(admin);
  const { store } = phone.sandbox;
  const employee = store.all("User").find(({ displayName }) => displayName === "Mina Osei")!;
  await openCoreApp(<IncompleteUserTransactions userId={employee.id} />, routes);
  await shown("Mina Osei's incomplete transactions");
  await button("Select").click();
  await button("Select all").click();
  await page.getByRole("button", { name: /^Send Reminder/ }).click();
  await button("Proceed").click(); // nobody is reminded of what is still pending
  // Nothing has been written yet, which is enough to disable the button.
  await expect.element(button("Send Message")).toBeDisabled();
  const text = page.getByRole("textbox", { name: "Message" });
  // The leading spaces are deliberate. The screen strips them, and both tests expect the text
  // without them.
  await text.fill("  Please add your notes");
  return { ...phone, text, ids: store.all("Transaction").map(({ id }) => id) };
}

test("a reminder is sent once, and only about what its spender can complete", async () => {
  const { meet, sandbox } = await writeReminder();
  const sent: { message: string; filters: { transactionIds: string[] } }[] = [];
  // Records each input and still lets the sandbox answer, so the success that follows is the
  // sandbox's own.
  meet("BulkTransactionNudge", (answer, { input }) => {
    sent.push(input);
    return answer();
  });
  // A double click must lead to one request. The comparison of sent with a list of one entry below
  // would fail on a second.
  await button("Send Message").dblClick();
  await shown("Your reminder messages have been sent.");
  expect(sent).toEqual([expect.objectContaining({ message: "Please add your notes", messageType: "PUSH" })]);
  const { transactionIds } = sent[0]!.filters;
  // More than one purchase is needed for the plural in the toast above.
  expect(transactionIds.length).toBeGreaterThan(1);
  for (const id of transactionIds) expect(sandbox.store.find("Transaction", id).type).toBe("CLEAR");
  await expect.element(button("Send Message")).not.toBeInTheDocument();
});

test("what wasn't sent stays written, and can't be sent to nobody", async () => {
  const { sandbox, text, ids } = await writeReminder();
  // Sends the mutation straight to the sandbox for every stored purchase, so the open screen isn't
  // told that its summary is out of date.
  const remind = () =>
    change(sandbox, admin, "bulkTransactionNudge", { message: "Hurry", filters: { transactionIds: ids } }, "success");
  await remind();
  await remind(); // the last one for today
  await button("Send Message").click();
  await shown("There was an error sending reminder(s).");
  await expect.element(text).toHaveValue("Please add your notes");
  // The text is still there, so the button is disabled for another reason than an empty message.
  await expect.element(button("Send Message")).toBeDisabled();
});
