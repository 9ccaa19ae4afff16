/*
 * Runs the bulk action sheet within a `CoreApp` and checks which buttons it offers and where they
 * lead. `openSheet` prepares flags, a signed-in admin and transactions, then opens the sheet
 * through its ref. The target screens are replaced by `Opened`, which prints its parameters, so a
 * test can read from the page what was passed along.
 */
import { createRef } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { FeatureFlagsService } from "../../configuration/registries";
import type { BottomSlideSheetHandle } from "../components/bottom-slide-sheet/BottomSlideSheet";
import { featureScreens } from "../navigation/screens";
import { openCoreApp } from "../testing/openCoreApp";
import { TransactionBulkActionSheet } from "./TransactionBulkActionSheet";
import { sampleTransaction } from "./testing/sampleTransaction";
import type { TransactionCellModel } from "./transactionCell";

const Opened = (parameters: object) => <Text>{JSON.stringify(parameters)}</Text>;
const modals = featureScreens("transactions", {
  multiTransactionReview: { Component: Opened },
  multiTransactionDetails: { Component: Opened },
  transactionReminder: { Component: Opened },
});

/**
 * The flag is mocked and the admin signed in before rendering, because the reminder action depends
 * on both a flag and a permission. Ids are the indices, "0", "1" and so on, unless a case's fields
 * replace them.
 */
async function openSheet(selected: Partial<TransactionCellModel>[], canBulkApprove = false) {
  vi.spyOn(FeatureFlagsService, "fetchFlags").mockResolvedValue({ reminderMessages: true });
  await openSignedInPhone("admin@corvena.test");
  const sheet = createRef<BottomSlideSheetHandle>();
  const transactions = selected.map((fields, index) => ({ ...sampleTransaction({ id: String(index) }), ...fields }));
  const onClose = vi.fn();
  await openCoreApp(
    <TransactionBulkActionSheet
      ref={sheet}
      selectedTransactions={transactions}
      canBulkApprove={canBulkApprove}
      onClose={onClose}
    />,
    { modals },
  );
  // The sheet doesn't open by itself. Its ref is filled by now, since `openCoreApp` resolves after
  // the first render.
  sheet.current!.open();
  await expect.element(page.getByTestId("bottom-slide-sheet")).toBeVisible();
  // A function rather than a list, so that a poll reads the buttons afresh each time.
  const offered = () =>
    page
      .getByTestId("bottom-slide-sheet")
      .getByRole("button")
      .elements()
      .map((button) => `${button.textContent}${button.ariaDisabled === "true" ? " (disabled)" : ""}`);
  return { onClose, offered };
}

const [editable, locked] = [{ canUpdate: true }, { canUpdate: true, isLocked: true }];

// The empty selection keeps a disabled placeholder and gets no approval although that is allowed.
// One editable transaction among locked ones is enough to keep editing enabled; if all are locked
// it is disabled. In the last case `{}` adds no `canUpdate`, and the edit action is gone
// altogether.
test.each([
  { selected: [], canBulkApprove: true, actions: ["No Transactions Selected (disabled)"] },
  {
    selected: [editable, locked],
    canBulkApprove: true,
    actions: ["Approve or Deny...", "Edit Transactions (2)", "Send Reminder (2)"],
  },
  { selected: [locked], canBulkApprove: false, actions: ["Edit Transactions (1) (disabled)", "Send Reminder (1)"] },
  { selected: [editable, {}], canBulkApprove: false, actions: ["Send Reminder (2)"] },
])("for $selected it offers $actions", async ({ selected, canBulkApprove, actions }) => {
  const { offered } = await openSheet(selected, canBulkApprove);
  // Polled because flags and permissions arrive after the sheet is first drawn.
  await expect.poll(offered).toEqual(actions);
});

test("an action takes the selection along and ends it", async () => {
  const { onClose } = await openSheet([editable, editable]);
  await page.getByText("Edit Transactions (2)").click();
  await expect.element(page.getByText('{"transactionIds":["0","1"]}')).toBeVisible();
  // Closing isn't awaited by the action, so `onClose` may follow the new screen.
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledOnce());
});

test("a reminder that some can't get is written once that is agreed to", async () => {
  // One of the two can be reminded, hence "remaining 1" in the question.
  await openSheet([{ isNudgeable: true }, { notNudgeableReason: "limit" }]);
  await page.getByText("Send Reminder (2)").click();
  await expect.element(page.getByText("Do you want to proceed with the remaining 1 selections?")).toBeVisible();
  await page.getByRole("button", { name: "Proceed" }).click();
  await expect.element(page.getByText('{"screen":"reminderMessage"')).toBeVisible();
});
