import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { visibilityFor } from "../company/visibility";
import type { Context } from "../features";
import type { Entity } from "../store";

/** The purchase with this id, when the caller may see it. */
export function seenTransaction(context: Context, id: string): Entity<"Transaction"> {
  const transaction = context.store.find("Transaction", id);
  if (!visibilityFor(context)(transaction)) throw new GraphQLError("not_authorized");
  return transaction;
}

/** Several of them, each once; none when the caller may not see one. */
export function seenTransactions(context: Context, ids: readonly string[]): Entity<"Transaction">[] {
  if (!ids.length) throw new GraphQLError("Validation Error: no purchase is named");
  return [...new Set(ids)].map((id) => seenTransaction(context, id));
}

/** The parts of a split purchase are locked with the whole. */
export const isLocked = (transaction: Types["Transaction"]): boolean =>
  Boolean(transaction.isLocked || transaction.parentTransaction?.isLocked);

/** One that can still be changed. */
export function openTransaction(context: Context, id: string): Entity<"Transaction"> {
  const transaction = seenTransaction(context, id);
  if (isLocked(transaction)) throw new GraphQLError("The purchase is locked");
  return transaction;
}
