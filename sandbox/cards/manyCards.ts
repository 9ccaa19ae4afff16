/*
 * Tops up one user's virtual cards to the number asked for and gives each new card a run of
 * purchases. The cards that are already there are counted first, so a repeated call adds only what
 * is missing. Each new card takes its look from a fixed cycle and belongs to the same budget as
 * the others.
 */
import type { Types } from "~/generated/api";
import { addAllocations } from "../budgets/allocations";
import { daysAgo } from "../clock";
import type { Size } from "../features";
import { type MerchantKey, merchants } from "../merchants/merchants";
import type { Store } from "../store";
import { buy } from "../transactions/buy";
import { cardKinds, expirationDates } from "./demo";

type Likeness = [kind: keyof typeof cardKinds, state?: Types["Card"], amount?: number];

/** They take turns, so that neighbours look different. */
const likenesses: Likeness[] = [
  ["member"],
  ["vendor", {}, 20_000],
  ["vendor"],
  ["member", { frozen: true, frozenReason: "FROZEN_BY_OWNER" }],
  ["oneTimeVendor", {}, 35_000],
];

const purchasesOfEach = 6;

/** Gives Mina as many virtual cards as are asked for, each with a few purchases. */
export function history(store: Store, { cards = 0 }: Size) {
  const user = store.entity("User", 3);
  const budget = store.entity("Budget", 2);
  const shops = Object.keys(merchants) as MerchantKey[];
  const had = store.all("Card").filter((card) => card.user === user && card.materialType === "VIRTUAL").length;
  for (let number = had + 1; number <= cards; number += 1) {
    // Card 1 takes entry 1, a vendor card with 20,000; card 5 comes round to entry 0.
    const [kind, state, amount] = likenesses[number % likenesses.length]!;
    // The state is spread last, so that its `frozen: true` beats the default above it.
    const card = store.add("Card", {
      ...cardKinds[kind],
      company: budget.company,
      user,
      budget,
      name: `Subscription ${String(number).padStart(3, "0")}`,
      lastFour: String(1000 + number),
      token: `subscription-${number}`,
      brand: "visa",
      activationStatus: "ACTIVATED",
      frozen: false,
      blocked: false,
      ...expirationDates(store, 900),
      ...state,
    });
    if (card.fundType === "BUDGET") {
      // Without an amount the card has no limit of its own and shares the budget's funds.
      addAllocations(store, budget, { isVendorCard: true, card, user, limit: amount, shareBudgetFunds: !amount });
    }
    for (let age = 0; age < purchasesOfEach; age += 1) {
      const merchant = shops[(number + age) % shops.length]!;
      // The purchases fall 1, 10, 19, 28, 37 and 46 days back, each at the next merchant in the
      // list.
      buy(store, card, { merchant, amount: merchants[merchant].from, occurredAt: daysAgo(store, 1 + age * 9) });
    }
  }
}
