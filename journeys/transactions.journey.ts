/*
 * Works on purchases in three roles: an administrator approves a filtered selection, an employee
 * fills in missing details, and a manager empties the review list. Locators are evaluated again at
 * each use, so a row's position can mean another purchase once one has been approved. The tests
 * therefore hold on to a text or a count taken beforehand.
 */
import { test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("an administrator filters what waits for them, selects two purchases and approves both", async () => {
  const page = await openApp();
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByRole("tab", { name: "All", exact: true }).tap();

  await page.getByRole("button", { name: "Filter Transactions" }).last().tap();
  await page.getByRole("button", { name: /^Approval status/ }).tap();
  await page.getByRole("checkbox", { name: "Needs your approval" }).tap();
  await page.getByRole("button", { name: "Done" }).tap();
  await page.getByRole("button", { name: "Apply" }).tap();
  await page.getByText("Approval status: Needs your approval").waitFor();

  await page.getByRole("button", { name: "more actions" }).tap();
  await page.getByRole("button", { name: "Select Transactions..." }).tap();
  const rows = page.getByRole("checkbox", { name: "Needs your approval" });
  // Keeps the first row's text, since `rows.first()` will be a different purchase after the
  // approval. The wait below also fails if the text matches more than one element, so its later
  // absence does speak for this one purchase.
  const first = page.getByText((await rows.first().textContent())!);
  await first.waitFor();
  await rows.nth(0).tap();
  await rows.nth(1).tap();
  await page.getByText("2 selected").waitFor();
  await page.getByRole("button", { name: "Approve or Deny..." }).tap();
  await page.getByRole("button", { name: "Approve", exact: true }).tap();
  await page.getByRole("button", { name: /^Approve \$/ }).tap();
  await page.getByText("Approved 2 transactions.").waitFor();
  // The filter has to be still in place, so that the row's disappearance comes from the approval
  // and not from a changed list.
  await page.getByText("Approval status: Needs your approval").waitFor();
  await first.waitFor({ state: "detached" });
});

test("an employee adds what a purchase lacks", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByRole("button", { name: /^Attic Props/ }).tap();
  await page.getByText("(1 Required*)").waitFor();

  await page.getByRole("button", { name: /^Business purpose/ }).tap();
  await page.getByRole("textbox", { name: "Note" }).fill("Lamps for the harbour set");
  await page.getByRole("button", { name: "Save" }).tap();
  await page.getByText("Transaction completed").waitFor();

  await page.getByRole("button", { name: /^Project/ }).tap();
  await page.getByRole("searchbox").last().fill("Winter fair");
  await page.getByRole("button", { name: "+ Add" }).tap();
  await page.getByText("Always use Winter fair in future transactions?").waitFor();
  await page.getByRole("button", { name: "No", exact: true }).tap();
  // `\s*` accepts the label and its value with or without white space between them.
  await page.getByRole("button", { name: /^Project\s*Winter fair/ }).waitFor();

  await page.getByRole("button", { name: "back button" }).last().tap();
  await page.getByRole("button", { name: /^Attic Props.*Pending approval/ }).waitFor();
});

test("a manager works through what waits for their review until nothing is left", async () => {
  const page = await openApp();
  await logIn(page, "manager@corvena.test");
  await choosePin(page, "1379");
  const toDo = page.getByRole("button", { name: /^Transactions to review/ });
  await toDo.tap();

  const rows = page.getByRole("button", { name: "Needs your approval" });
  await rows.first().waitFor();
  // `count` doesn't wait for anything, which is why the first row is awaited before it.
  const count = await rows.count();
  await rows.first().tap();
  await page.getByRole("button", { name: "Approve", exact: true }).tap();
  await page.getByRole("button", { name: "Approve Transaction" }).tap();
  await page.getByText("Transaction Approved.").waitFor();
  await page.getByRole("button", { name: "back button" }).last().tap();
  // Positions start at zero, so this is the last place of the old list. With five rows at first,
  // `nth(4)` disappears once four are left.
  await rows.nth(count - 1).waitFor({ state: "detached" });

  await page.getByRole("button", { name: "Select", exact: true }).tap();
  await page.getByRole("button", { name: "Select all" }).tap();
  // One purchase has been approved singly, so five at first leave four to select.
  await page.getByText(`${count - 1} selected`).waitFor();
  await page.getByRole("button", { name: "Approve", exact: true }).tap();
  await page.getByText(`Approved ${count - 1} transactions.`).waitFor();
  await page.getByText("All's well here").waitFor();
  await page.getByRole("button", { name: "back button" }).last().tap();
  // The entry that opened the list has to be gone as well, not merely show a lower number.
  await toDo.waitFor({ state: "detached" });
});
