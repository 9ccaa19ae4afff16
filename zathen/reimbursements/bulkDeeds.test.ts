/*
 * Checks which bulk deed a reimbursement allows for given rights, and how a selection grows from
 * it. The rows are built by one helper, so each case names only what matters to it.
 */
import { expect, test } from "vitest";
import { bulkDeedOf, isFitting, withAllFitting } from "./bulkDeeds";

type Row = Parameters<typeof bulkDeedOf>[0];

/**
 * An "A" in rights grants canApprove and a "T" canApproveTierTwo; an empty string grants neither.
 * The ID is made of status and rights, so two rows with the same pair need an explicit ID to count
 * as different.
 */
const row = (status: Row["status"], rights = "AT", others: Partial<Row> = {}): Row => ({
  id: `${status} ${rights}`,
  status,
  fulfillmentType: null,
  permittedActions: { canApprove: rights.includes("A"), canApproveTierTwo: rights.includes("T") },
  ...others,
});

test.each([
  [row("AWAITING_APPROVAL", "A"), "review"],
  [row("AWAITING_TIER2_APPROVAL", "A"), undefined],
  [row("AWAITING_TIER2_APPROVAL", "T"), "review"],
  [row("AWAITING_APPROVAL", ""), undefined],
  [row("APPROVED", "A"), undefined],
  [row("APPROVED", "T", { fulfillmentType: "PAYROLL" }), "markPaid"],
  [row("APPROVED", "T", { fulfillmentType: "ACH" }), undefined],
  [row("PAYMENT_FAILED", "T", { fulfillmentType: "ACH" }), "payAgain"],
  [row("PAID"), undefined],
  [row("DENIED"), undefined],
])("$id can be selected for: %s", (reimbursement, deed) => expect(bulkDeedOf(reimbursement)).toBe(deed));

test("only what can be done together is selected together, and fifty at most", () => {
  const [waiting, unpaid] = [row("AWAITING_APPROVAL"), row("APPROVED", "T", { fulfillmentType: "PAYROLL" })];
  // Waits at another tier, yet fits the first one: with the second right both are up for review.
  const upstairs = row("AWAITING_TIER2_APPROVAL");
  expect(isFitting(unpaid, [waiting])).toBe(false);
  expect(withAllFitting([waiting], [waiting, unpaid, upstairs, row("PAID")])).toEqual([waiting, upstairs]);
  // Their IDs are "0" to "59", so none equals that of the selected row. That one stays and 49 of
  // these join it, which makes 50.
  const many = Array.from({ length: 60 }, (_, index) => row("AWAITING_APPROVAL", "T", { id: String(index) }));
  expect(withAllFitting([waiting], many)).toHaveLength(50);
});
