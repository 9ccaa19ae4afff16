/*
 * Drives the split editor in a browser as a user would, and reads the sandbox store to see which
 * parts were saved. All tests but the last start with openEditor, which gives one purchase its
 * amount and parts and then waits for the editor; the last comes to the editor through the details
 * screen. The store is prepared before the app opens, because the form keeps the parts that it
 * first receives. What was saved is polled for, as the answer comes some time after the click.
 */
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { split } from "~/sandbox/transactions/moves";
import { button, field, shown } from "~/testing/screen";
import { TransactionDetailsScreen } from "../details/TransactionDetailsScreen";
import * as routes from "../routes";
import { SplitEdit } from "./SplitEdit";

/** The editor over a purchase of this many cents, which may have parts already. */
async function openEditor(amount: number, parts: number[] = []) {
  const { sandbox, meet } = await openSignedInPhone("admin@corvena.test");
  const purchase = sandbox.store.all("Transaction").find(({ user, type }) => user?.company && type !== "DECLINE")!;
  purchase.amount = amount;
  // When no parts are passed, the editor opens with its two empty rows.
  split(sandbox.store, purchase, parts);
  await openCoreApp(<SplitEdit transactionId={purchase.id} />);
  await shown("Amount to split");
  return {
    meet,
    // Changes the store behind an editor that is already open, which is how a colleague's division
    // is imitated.
    divide: (amounts: number[]) => split(sandbox.store, purchase, amounts),
    parts: () =>
      sandbox.store
        .all("Transaction")
        .filter(({ parentTransaction }) => parentTransaction === purchase)
        .map((part) => part.amount),
  };
}

/**
 * Fills the fields one after the other. Each change builds the next list from the parts last
 * rendered, so fills that overlap could start from the same list and lose one of the values.
 */
const type = (values: { [part: string]: string }) =>
  Object.entries(values).reduce(
    (before, [part, value]) => before.then(() => field(part).fill(value)),
    Promise.resolve(),
  );

test("parts that are edited to the last cent can be saved, and no other part moves with them", async () => {
  const { parts } = await openEditor(1_000_000, [333_333, 666_667]);
  // The parts add up already, but they equal what is saved, so there is nothing to save.
  await expect.element(button("Save")).toBeDisabled();
  await button("+ Add split").click();
  // $6000 is 600,000 cents, and 1,000,000 - 333,333 - 600,000 leaves the 66,667 that the new part
  // gets.
  await type({ "Split #2": "6000", "Split #3": "666.67" });
  await expect.element(field("Split #1")).toHaveValue("$3333.33");
  await button("Save").click();
  await expect.poll(parts).toEqual([333_333, 600_000, 66_667]);
});

test("money that came back is divided by typing it without a sign", async () => {
  const { parts } = await openEditor(-1000);
  // The parts become -400 and -700, which leaves -1000 + 1100 = 100. For a negative total, a
  // balance above zero means too much.
  await type({ "Split #1": "4", "Split #2": "7" });
  await shown("*Total split exceeds transaction balance");
  await expect.element(button("Save")).toBeDisabled();
  await type({ "Split #2": "6" });
  await button("Save").click();
  await expect.poll(parts).toEqual([-400, -600]);
});

test("the number of even parts is taken as far as it makes sense, and an amount ends them", async () => {
  await openEditor(1000);
  await page.getByRole("switch", { name: "Split evenly" }).click();
  const count = field("How many times");
  await count.fill("3");
  // 1000 / 3 is rounded down to 333, and the last part takes 334.
  await expect.element(field("Split #3")).toHaveValue("$3.34");
  // 21 is above the limit of 20 and "a" isn't a digit, so neither replaces the 3.
  for (const refused of ["21", "a"]) {
    await count.fill(refused);
    await expect.element(count).toHaveValue("3");
  }
  // An empty count is accepted while somebody types. Leaving the field turns it into 2, with 500
  // cents for each part.
  await count.fill("");
  await userEvent.tab();
  await expect.element(count).toHaveValue("2");
  await expect.element(field("Split #2")).toHaveValue("$5.00");
  // Typing an amount ends the even division, so the count goes away while the other part keeps its
  // 500.
  await field("Split #1").fill("4");
  await expect.element(count).not.toBeInTheDocument();
  await expect.element(field("Split #2")).toHaveValue("$5.00");
});

test("an empty part is offered nothing, and no less, once the others are too much", async () => {
  await openEditor(1000);
  // $15 of $10 is 150%, so the rest for the one empty part would be -50%. The placeholder has to
  // stop at 0.
  await type({ "Split #1": "10", "Split #2": "5" });
  await button("+ Add split").click();
  await page.getByRole("tab", { name: "%" }).click();
  await expect.element(field("Split #3")).toHaveAttribute("placeholder", "0");
});

test("a refused division leaves what was typed", async () => {
  const { parts, meet } = await openEditor(1000);
  await page.getByRole("tab", { name: "%" }).click();
  await type({ "Split #1": "60", "Split #2": "50" });
  await shown("The percentage needs to be 40.00% or less");
  await type({ "Split #2": "40" });
  // An answer with errors leads to the failure alert. The handler set further down lets the
  // ordinary answer through, so that the same form can be saved again.
  meet("SplitTransactionMutation", async () => Response.json({ data: null, errors: [{ message: "no" }] }));
  await button("Save").click();
  await shown("Failed to split transaction at this time. Please try again later.");
  await button("Ok").click();
  // It is still "60" and not $6.00, because the part kept its share and the rows are still shown
  // in percent.
  await expect.element(field("Split #1")).toHaveValue("60");
  meet("SplitTransactionMutation", (answer) => answer());
  await button("Save").click();
  await expect.poll(parts).toEqual([600, 400]);
});

test("the parts that a colleague has just made stay, with what was filled in there", async () => {
  const { parts, divide } = await openEditor(1000);
  await type({ "Split #1": "4", "Split #2": "6" });
  // This comes after the form has noted its starting parts, so the check before saving finds a
  // difference.
  divide([300, 300, 400]);
  await button("Save").click();
  await shown("This transaction has changed");
  expect(parts()).toEqual([300, 300, 400]);
});

test("whoever takes away the part that they came from is back at the purchase", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const purchase = sandbox.store.all("Transaction").find(({ type }) => type === "CLEAR")!;
  purchase.amount = 900;
  split(sandbox.store, purchase, [300, 300, 300]);
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  await page.getByRole("button", { name: /^Split #3/ }).click();
  await expect.element(page.getByRole("heading", { name: "Split #3" })).toBeVisible();
  await button("Edit").click();
  await button("Remove Split #3").click();
  // With the third part gone, 300 + 300 leaves 300 of the 900 open; $6 for the second part closes
  // the gap.
  await field("Split #2").fill("6");
  await button("Save").click();
  await expect.element(page.getByRole("heading", { name: "Split #3" })).not.toBeInTheDocument();
  await shown("Transaction details");
});
