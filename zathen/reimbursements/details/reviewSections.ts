/*
 * Sorts reimbursements into titled sections by how they will be paid, and leaves out the empty
 * ones. What lacks funds is set apart first, and the rest is then split by bank or by hand.
 */
import { partition, sumBy } from "es-toolkit";
import type { ReimbursementCellFragment } from "~/generated/api";
import { totalOf } from "./bulkTexts";

/** Reimbursements under what their approval will do. Each section's total is that of its rows. */
export function reviewSections<Row extends ReimbursementCellFragment>(
  reimbursements: readonly Row[],
  isAchOn: boolean,
) {
  // The first row speaks for all. An empty list isn't final and ends with no sections.
  const isFinal = !!reimbursements[0]?.permittedActions?.canApproveTierTwo;
  const [short, plain] = partition(reimbursements, ({ fundRequestAmount }) => (fundRequestAmount ?? 0) > 0);
  const [byBank, byHand] = partition(plain, (one) => isAchOn && !!one.submitterHasLinkedBankAccount);
  // Sums what is lacking, not the amounts: 9,000 with a lack of 2,000 adds 2,000.
  const funds = sumBy(short, ({ fundRequestAmount }) => fundRequestAmount ?? 0);
  const sections = isFinal
    ? [
        { title: "ASSIGN FUNDS", data: short, totalAmount: funds },
        { title: "PAY MANUAL", data: byHand, totalAmount: totalOf(byHand) },
        { title: "PAY ACH", data: byBank, totalAmount: totalOf(byBank) },
      ]
    : [
        { title: "NEEDS FUNDS", data: short, totalAmount: funds },
        { title: "REIMBURSEMENTS", data: plain, totalAmount: totalOf(plain) },
      ];
  // The title gives way to a key with the number of rows, such as "PAY ACH (2)".
  return sections.flatMap(({ title, ...section }) =>
    section.data.length ? { ...section, key: `${title} (${section.data.length})` } : [],
  );
}
