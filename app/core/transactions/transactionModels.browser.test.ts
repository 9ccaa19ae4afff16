/*
 * Checks the rules by which raw transactions become the status tag's and the list row's models.
 * Each case builds a purchase from a few fields, runs it through a converter and looks just at the
 * part of the result that the rule decides.
 */
import { expect, test } from "vitest";
import { TransactionStatusTagFragmentToModel } from "./statusTag";
import { TransactionCellFragmentToModel } from "./transactionCell";

/**
 * Taken from the converter's own parameter, so the cast in the helper below lets a case leave out
 * fields that a real answer has.
 */
type Cell = Parameters<typeof TransactionCellFragmentToModel>[0];

/** A purchase of which only this is known. */
const purchase = (fields: object) => ({ id: "1", ...fields }) as Cell;

/**
 * Two cases share this: one takes it as it is, the other overrides the completeness flag alone, so
 * that flag accounts for the difference.
 */
const layers = {
  company: { id: "c", activeTransactionReviewSettingType: "LAYERS" },
  hasAllRequiredFieldsCompleted: true,
};

// Fields that a case doesn't name are ignored by toMatchObject. In the first case WAITING and
// DENIED still count and APPROVED doesn't, so three reviewers leave 2.
test.each([
  [
    "those who have denied it must decide again",
    { reviewers: [{ status: "WAITING" }, { status: "DENIED" }, { status: "APPROVED" }] },
    { remainingApproversCount: 2 },
  ],
  ["money came back by a dispute", { subtype: "CHARGEBACK_REVERSAL" }, { showDisputeUpdateTag: true }],
  ["it came back without one", { subtype: "REVERSAL" }, { showDisputeUpdateTag: false }],
  ["the merchant was refused", { type: "DECLINE" }, { isDeclined: true }],
  ["layers begin with a complete purchase", layers, { isPtrApprovalStatusWithLayers: true, approverType: undefined }],
  [
    "an incomplete one waits for its spender",
    { ...layers, hasAllRequiredFieldsCompleted: false },
    { isPtrApprovalStatusWithLayers: false },
  ],
  [
    "somebody checks it who doesn't approve",
    { permittedActions: { approveDeny: true, canApprove: false } },
    { isOldPtrBookkeeperApproval: true },
  ],
  [
    "an approver isn't such a one",
    { permittedActions: { approveDeny: true, canApproveTierTwo: true } },
    { isOldPtrBookkeeperApproval: false },
  ],
])("%s", (_, fields, told) => expect(TransactionStatusTagFragmentToModel(purchase(fields))).toMatchObject(told));

test("a purchase is dated by its settling once it has settled, and by the payment before", () => {
  const dates = { occurredAt: 100, clearedAt: 200 };
  const dateOf = (fields: object) => TransactionCellFragmentToModel(purchase(fields)).date;
  const settled = { isReconciled: true };
  // With both dates, clearedAt counts only once isReconciled is set, hence 100 and then 200. The
  // last purchase is settled but has no clearedAt, so it falls back to the 100 of occurredAt.
  expect([dateOf(dates), dateOf({ ...dates, ...settled }), dateOf({ ...settled, occurredAt: 100 })]).toEqual([
    100, 200, 100,
  ]);
});

test("the first note is a purchase's business purpose", () => {
  // The first tag has a note of another kind and the third is a second NOTE, so the test fails if
  // the kind is ignored or if the last note wins.
  const tags = [
    { id: "a", note: "blue", tagType: { id: "1", kind: "CUSTOM_SELECTOR" } },
    { id: "b", note: "Lunch", tagType: { id: "2", kind: "NOTE" } },
    { id: "c", note: "Dinner", tagType: { id: "3", kind: "NOTE" } },
  ];
  expect(TransactionCellFragmentToModel(purchase({ tags })).businessPurpose).toBe("Lunch");
});
