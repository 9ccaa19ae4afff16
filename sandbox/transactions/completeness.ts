import type { Types } from "~/generated/api";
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

const hasItsFields = ({ tags }: Transaction) => (tags ?? []).every((tag) => !tag.isRequired || isCompleted(tag));

/** Whether it has all that the company asks for. The parts of a split purchase are filled in in its place. */
export function isComplete(store: Store, transaction: Transaction): boolean {
  if (transaction.type === "DECLINE") return true;
  const parts = partsOf(store, transaction);
  return isReceiptSettled(store, transaction) && (parts.length ? parts : [transaction]).every(hasItsFields);
}
