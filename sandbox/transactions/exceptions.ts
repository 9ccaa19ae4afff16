/*
 * Picks single settled purchases out of the store and gives each one rare state, such as a lost
 * receipt, a split or a failed sync. The picks go through take, which remembers what it handed
 * out, so no purchase is picked twice. Earlier picks narrow what later ones can find, so their
 * order affects the result; a step that finds nothing is skipped.
 */
import { missingReceiptOf, receiptStatusOf, waivedOf } from "../receipts/status";
import type { Entity, Store } from "../store";
import { eligibleFor } from "./approvers";
import { isComplete } from "./completeness";
import { split } from "./moves";
import { decide, isDecided, reviewStatusOf } from "./review";

type Transaction = Entity<"Transaction">;

/** Turns a few purchases of the history into what is rare, each the newest one that fits. */
export function addExceptions(store: Store) {
  const changed = new Set<Transaction>();
  const take = (fits: (transaction: Transaction) => boolean) => {
    const found = store
      .all("Transaction")
      .find((transaction) => transaction.type === "CLEAR" && !changed.has(transaction) && fits(transaction));
    if (found) changed.add(found);
    return found;
  };
  const lacksReceipt = (transaction: Transaction) =>
    receiptStatusOf(store, transaction) === "NOT_ATTACHED" && (transaction.amount ?? 0) > 2_500;

  const lost = take(lacksReceipt);
  if (lost) Object.assign(missingReceiptOf(store, lost), { type: "LOST", reason: "The printer was out of paper." });
  const waived = take(lacksReceipt);
  if (waived) waivedOf(store).add(waived);

  const shared = take((transaction) => !isDecided(transaction) && (transaction.amount ?? 0) > 4_000);
  const half = Math.round((shared?.amount ?? 0) / 2);
  // The second part is what the first leaves, so that an odd amount keeps its sum: 4,501 becomes
  // 2,251 and 2,250.
  if (shared) split(store, shared, [half, shared.amount! - half]);

  const reopened = take((transaction) => reviewStatusOf(transaction) === "DENIED");
  if (reopened) reopened.isLocked = false;

  const billed = take((transaction) => !transaction.isLocked);
  if (billed) billed.isBillable = true;
  const unsynced = take(({ syncStatus }) => syncStatus === "SYNCED");
  if (unsynced) unsynced.syncStatus = "ERROR";

  const halfApproved = take(
    (transaction) => !isDecided(transaction) && transaction.reviewers?.length === 2 && isComplete(store, transaction),
  );
  if (halfApproved)
    decide(store, halfApproved, eligibleFor(store, halfApproved, "BUDGET_OWNER")[0]!, { isApproved: true });

  const settled = take(({ threeDsStatus }) => threeDsStatus === "ACCEPTED");
  if (settled) {
    // The copy leaves out what belongs to the settled purchase alone: its id, settling time and
    // review. Its link to that purchase keeps it out of lists and deeds, which would otherwise
    // count the money twice.
    const { id, clearedAt, transactionReview, reviewers, ...shared } = settled;
    store.add("Transaction", {
      ...shared,
      type: "AUTHORIZATION",
      subtype: "AUTHORIZATION",
      matchedClearTransaction: settled,
    });
  }
}
