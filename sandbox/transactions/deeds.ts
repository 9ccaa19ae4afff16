import type { Deed } from "../books/books";
import type { Store } from "../store";
import { dateOf } from "./lists";

/** Each purchase once: not its parts beside it, nor the authorization that it settled. */
export const deeds = (store: Store): Deed[] =>
  store
    .all("Transaction")
    .filter(
      ({ type, parentTransaction, matchedClearTransaction }) =>
        type !== "DECLINE" && !parentTransaction && !matchedClearTransaction,
    )
    .map((purchase) => ({
      at: dateOf(purchase),
      isPending: purchase.type === "AUTHORIZATION",
      allocation: purchase.userAllocation,
      spent: purchase.amount ?? 0,
      program: purchase.companyProgram,
      owed: purchase.amount ?? 0,
    }));
