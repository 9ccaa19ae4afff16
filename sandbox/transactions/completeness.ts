import type { Types } from "~/generated/api";
import { isReported } from "../fraud/suspicion";
import { groupBy } from "../groupBy";
import { isReceiptSettled } from "../receipts/status";
import type { Entity, Store } from "../store";
import { isCompleted } from "../tags/tags";

type Transaction = Types["Transaction"];

const byParent = (store: Store) =>
  groupBy(store.all("Transaction"), ({ parentTransaction }) => parentTransaction as Transaction | null | undefined);

/** What a purchase was split into. */
export const partsOf = (store: Store, transaction: Transaction): Entity<"Transaction">[] =>
  store.reckon(byParent).get(transaction) ?? [];

/** What holds a purchase's fields: its parts, once it was split. */
export function filledInOf(store: Store, transaction: Entity<"Transaction">): Entity<"Transaction">[] {
  const parts = partsOf(store, transaction);
  return parts.length ? parts : [transaction];
}

const hasItsFields = ({ tags }: Transaction) => (tags ?? []).every((tag) => !tag.isRequired || isCompleted(tag));

/** Whether it has all that the company asks for. */
export function isComplete(store: Store, transaction: Transaction): boolean {
  if (transaction.type === "DECLINE" || isReported(transaction)) return true;
  return (
    isReceiptSettled(store, transaction) && filledInOf(store, transaction as Entity<"Transaction">).every(hasItsFields)
  );
}
