import type { Deed } from "../books/books";
import { isReported } from "../fraud/suspicion";
import type { Store } from "../store";
import { dateOf } from "./lists";

/**
 * Each purchase once: not its parts beside it, nor the authorization that it settled. What was reported as fraud costs a
 * budget nothing. The company is let off for it once it has settled, so that former statements stay right.
 */
export const deeds = (store: Store): Deed[] =>
  store
    .all("Transaction")
    .filter(
      ({ type, parentTransaction, matchedClearTransaction }) =>
        type !== "DECLINE" && !parentTransaction && !matchedClearTransaction,
    )
    .filter((purchase) => purchase.type === "CLEAR" || !isReported(purchase))
    .map((purchase) => ({
      at: dateOf(purchase),
      isPending: purchase.type === "AUTHORIZATION",
      allocation: purchase.userAllocation,
      spent: isReported(purchase) ? 0 : (purchase.amount ?? 0),
      program: purchase.companyProgram,
      owed: purchase.amount ?? 0,
    }));
