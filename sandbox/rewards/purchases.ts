/*
 * Picks the purchases that rewards are reckoned from, grouped by company, and adds up their
 * amounts. Child transactions and reported purchases are left out, and a company without purchases
 * gets an empty list.
 */
import type { Types } from "~/generated/api";
import { isReported } from "../fraud/suspicion";
import { groupBy } from "../groupBy";
import type { Entity, Store } from "../store";

const settled = (store: Store) =>
  groupBy(
    store
      .all("Transaction")
      .filter((purchase) => purchase.type === "CLEAR" && !purchase.parentTransaction && !isReported(purchase)),
    ({ company }) => company,
  );

/** What counts for a company's rewards: its purchases that have settled, each once. */
export const settledPurchases = (store: Store, company: Types["Company"]): Entity<"Transaction">[] =>
  store.reckon(settled).get(company) ?? [];

/**
 * A missing amount counts as 0.
 */
export const sumOfAmounts = (purchases: readonly Types["Transaction"][]): number =>
  purchases.reduce((sum, { amount }) => sum + (amount ?? 0), 0);
