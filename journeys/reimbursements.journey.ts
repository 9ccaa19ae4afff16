/*
 * Follows a reimbursement from both ends: an employee requests one for a trip, and an
 * administrator pays another that already waits for review. Each test opens a freshly reset demo
 * company, so the second doesn't depend on the request that the first one makes. Both compare
 * amounts in dollars that follow from the miles.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

test("an employee asks for the miles between three stops, and finds the trip in their list", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");
  await page.getByRole("button", { name: "Quick actions" }).tap();
  await page.getByText("+ Reimbursement").tap();
  await page.getByText("Mileage from maps").tap();
  await page.getByText("I acknowledge").tap();
  await page.getByText("Select budget").waitFor();
  await page.getByText("Travel", { exact: true }).filter({ visible: true }).tap();

  await page.getByText("+ Add stop").tap();
  const stops = [
    ["Start address", "Harbour Lane Studios"],
    ["Enter address", "Portland Jetport"],
    ["End address", "18 Fernhill Rd"],
  ] as const;
  for (const [field, place] of stops) {
    await page.getByText(field, { exact: true }).tap();
    await page.getByRole("searchbox").last().fill(place);
    // A name given as a string also matches as a part of a longer one, so several results can fit;
    // the first is taken.
    await page.getByRole("button", { name: place }).first().tap();
  }
  await page.getByText("Trip date").tap();
  // Without `exact`, the "1" would also match days such as 10 or 21.
  await page.getByText("1", { exact: true }).last().tap();
  await page.getByRole("button", { name: /^Category/ }).tap();
  await page.getByText("Props and rentals").tap();
  await page.getByRole("button", { name: /^Business purpose/ }).tap();
  await page.getByRole("textbox", { name: "Note" }).fill("Collecting lamps");
  await page.getByRole("button", { name: "Save" }).tap();

  const miles = Number(await page.getByLabel("Miles").inputValue());
  // Miles times 70 gives cents, which are rounded to a whole number before they become dollars. So
  // 24.6 miles make 1722 cents and "$17.22", the amount that the next test sees for its trip of
  // that length.
  const amount = `$${(Math.round(miles * 70) / 100).toFixed(2)}`;
  await page.getByRole("button", { name: `Request ${amount}` }).tap();
  await page.getByTestId("reimbursement request button confirm").tap();
  await page.getByText("Reimbursement created successfully!").waitFor();
  // `miles` is a number by now, so a field that reads "12.50" is looked for as "12.5 miles".
  await page.getByRole("button", { name: `${miles} miles` }).tap();
  await page.getByText("0 of 2 approvals complete").waitFor();
  expect(await page.getByText(amount).count()).toBeGreaterThan(0);
});

test("an administrator pays what was approved, and then stops the bank to pay it by hand", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("button", { name: /^Reimbursements to review/ }).tap();
  await page.getByRole("button", { name: /^24.6 miles/ }).tap();
  await page.getByRole("button", { name: "Approve & Pay" }).tap();
  await page.getByTestId("fund reimbursement confirm").tap();
  await page.getByText("payment is pending for $17.22").waitFor();

  // The payment is still pending from the approval above. Its cancellation has to be reported
  // before the journey goes on to mark the reimbursement as paid.
  await page.getByRole("button", { name: "more actions" }).last().tap();
  await page.getByRole("button", { name: "Cancel Payment" }).tap();
  await page.getByTestId("cancel reimbursement").tap();
  await page.getByText("Payment successfully canceled.").waitFor();
  await page.getByTestId("mark paid button").tap();
  await page.getByText("Reimbursement marked as paid.").waitFor();
});
