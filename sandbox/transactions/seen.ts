import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { type Viewer, viewerFor, visibilityFor } from "../company/visibility";
import type { Context } from "../features";
import type { Entity } from "../store";

/** Whether somebody has to do with a purchase: as its spender, their assistant, or an owner of the budget. */
export const concerns = ({ user, budget }: Types["Transaction"], viewer: Viewer): boolean =>
  user === viewer.user || viewer.mayManage(budget) || viewer.assists(user);

/** Whoever sees a purchase may complete it. Auditors only look at what doesn't concern them. */
export const mayChange = (context: Context, transaction: Types["Transaction"]): boolean =>
  visibilityFor(context)(transaction) &&
  (context.user.primaryRole !== "AUDITOR" || concerns(transaction, viewerFor(context)));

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

/** One that can still be changed, and by the caller. */
export function openTransaction(context: Context, id: string): Entity<"Transaction"> {
  const transaction = seenTransaction(context, id);
  if (!mayChange(context, transaction)) throw new GraphQLError("not_authorized");
  if (isLocked(transaction)) throw new GraphQLError("The purchase is locked");
  return transaction;
}
