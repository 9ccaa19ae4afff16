/*
 * Words the auto-freeze rule, the range of a review layer and the names of approvers for the
 * policy sections. These functions only turn values into text, so they can be tested without a
 * screen.
 */
import { getOrdinalNumber } from "~/app/core/formatting";
import type { ApproverType } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src";
import type { Policy, ReviewLayer } from "./policyQuery";

export function autoFreezeText({ autoFreezeType, autoFreezeDay }: Pick<Policy, "autoFreezeType" | "autoFreezeDay">) {
  // A missing day becomes 0, so that the sentence still gets a number.
  const day = autoFreezeDay ?? 0;
  if (autoFreezeType === "after_number_of_days") {
    return `Cards with incomplete transactions will auto-freeze after ${day} days.`;
  }
  if (autoFreezeType === "day_of_month") {
    return `Cards with incomplete transactions will auto-freeze on the ${getOrdinalNumber(day)} of the month.`;
  }
  return "Never";
}

/** Which purchases a layer of the review is about. */
export function layerText({ minInclusive, maxExclusive }: Pick<ReviewLayer, "minInclusive" | "maxExclusive">) {
  // Cents in, dollars out: 0 and 500 give "$0.00 to $5.00". The upper limit is checked first, as
  // it decides between a range and an open end; 500 without one gives "over $5.00".
  const from = formatUsCurrency(minInclusive ?? 0);
  if (maxExclusive) return `Transaction ${from} to ${formatUsCurrency(maxExclusive)} will require an approval by:`;
  if (minInclusive) return `Transactions over ${from} will require an approval by:`;
  return "All transactions will require an approval by:";
}

/**
 * Partial on purpose of lookup: a type without an entry ends up as an empty name in approverName.
 */
const approvers: { [type in ApproverType]?: string } = {
  BUDGET_OWNER: "Budget owner",
  ADMIN: "Admin",
  MANAGER: "Manager",
  BOOKKEEPER: "Bookkeeper",
  NEXT_MANAGER: "Next level manager",
};

type Approver = NonNullable<ReviewLayer["approvers"]>[number];

/**
 * Only a SPECIFIC_PERSON is shown by their own name; the others are shown by role.
 */
export const approverName = ({ approverType, user }: Approver) =>
  approverType === "SPECIFIC_PERSON" ? (user?.displayName ?? "") : (approverType && approvers[approverType]) || "";
