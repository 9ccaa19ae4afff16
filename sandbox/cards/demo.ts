import type { Types } from "~/generated/api";
import { addAllocations } from "../budgets/allocations";
import { periodsOf } from "../budgets/periods";
import { daysAgo } from "../clock";
import type { Store } from "../store";

type Card = Types["Card"];

/** What makes a card's kind. A vendor card spends funds of its own, all others what their holder has. */
export const cardKinds = {
  physical: { type: "PHYSICAL", cardType: "PHYSICAL", materialType: "PHYSICAL", fundType: "MEMBER" },
  member: { type: "VIRTUAL", cardType: "VIRTUAL_MEMBER", materialType: "VIRTUAL", fundType: "MEMBER" },
  vendor: {
    type: "RECURRING",
    cardType: "VIRTUAL_VENDOR",
    materialType: "VIRTUAL",
    fundType: "BUDGET",
    intervalType: "RECURRING",
  },
  oneTimeVendor: {
    type: "ONE_TIME",
    cardType: "VIRTUAL_VENDOR",
    materialType: "VIRTUAL",
    fundType: "BUDGET",
    intervalType: "ONE_TIME",
  },
} satisfies { [kind: string]: Card };

const inWallet: Card = {
  digitalWalletTokens: [{ token: "wallet-1", tokenRequestorName: "APPLE_PAY", state: "ACTIVE" }],
};
const notActivated: Card = { activationStatus: "NOT_ACTIVATED" };

type State = Card & {
  frozenDaysAgo?: number;
  /** The vendor card's own amount in each period; without one it shares what the budget has. */
  amount?: number;
  expiresInDays?: number;
};

const frozen = (frozenReason: Card["frozenReason"], frozenDaysAgo: number): State => ({
  frozen: true,
  frozenReason,
  frozenDaysAgo,
});

type Seed = [number: number, user: number, budget: number, kind: keyof typeof cardKinds, name: string, state?: State];

const cards: Seed[] = [
  [1, 1, 1, "physical", "Ada's card", inWallet],
  [2, 2, 1, "physical", "Marcus's card"],
  [3, 3, 1, "physical", "Mina's card", { expiresInDays: 21 }],
  [4, 4, 3, "physical", "Ingrid's card"],
  [5, 5, 1, "physical", "Tomas's card"],
  [6, 6, 2, "physical", "Yuki's card"],
  [7, 7, 3, "physical", "Priya's card", frozen("OUT_OF_POLICY_COMPLIANCE", 3)],
  [8, 8, 4, "physical", "Noah's card", notActivated],
  [9, 9, 8, "physical", "Beatriz's card"],
  [10, 10, 5, "physical", "Samuel's card"],
  [11, 11, 12, "physical", "Ada's card"],
  [12, 12, 12, "physical", "Lena's card"],
  [13, 14, 1, "physical", "Otis's card", frozen("FROZEN_BY_ADMIN_UI", 12)],
  [14, 3, 1, "physical", "Mina's new card", notActivated],
  [15, 15, 13, "physical", "Rosalind's card", frozen("COMPANY_FROZEN", 5)],
  [20, 1, 2, "vendor", "Cloud hosting", { amount: 30_000, brand: "mastercard" }],
  [21, 3, 2, "vendor", "Type library"],
  [22, 3, 2, "vendor", "Stock footage", { amount: 20_000 }],
  [23, 3, 3, "member", "Location scouting", inWallet],
  [24, 3, 1, "oneTimeVendor", "Prop auction", { amount: 20_000, expiresInDays: -12 }],
  [25, 3, 2, "member", "Trial subscriptions", frozen("FROZEN_BY_OWNER", 30)],
  [26, 2, 4, "member", "Client dinners"],
  [27, 2, 5, "vendor", "Friday catering"],
  [28, 4, 7, "member", "Lighthouse props"],
  [29, 6, 14, "oneTimeVendor", "Launch posters", { expiresInDays: 18 }],
  [30, 6, 8, "member", "Second-hand lenses", frozen("CONFIRMED_FRAUD", 18)],
  [31, 1, 2, "vendor", "Video calls", { amount: 4_000, brand: "mastercard" }],
  [32, 2, 1, "oneTimeVendor", "Office chairs", { amount: 20_000, ...frozen("SUSPICIOUS_ACTIVITY", 1) }],
  [33, 12, 12, "vendor", "Coffee subscription", { amount: 15_000 }],
];

/** A card's last day, as cards have it (31 01 2024), and as people read it off them (01/24). */
export function expirationDates(store: Store, inDays: number): Card {
  const date = new Date(daysAgo(store, -inDays) * 1000);
  const [day, month] = [date.getDate(), date.getMonth() + 1].map((part) => String(part).padStart(2, "0"));
  const year = String(date.getFullYear());
  return { fullExpirationDate: `${day} ${month} ${year}`, expirationDate: `${month}/${year.slice(2)}` };
}

export function seed(store: Store) {
  for (const [number, userNumber, budgetNumber, kind, name, given = {}] of cards) {
    const { amount, expiresInDays, frozenDaysAgo, ...state } = given;
    const user = store.entity("User", userNumber);
    const budget = store.entity("Budget", budgetNumber);
    const card = store.entity("Card", number, {
      ...cardKinds[kind],
      company: budget.company,
      user,
      budget,
      name,
      lastFour: String(4000 + ((number * 1237) % 6000)),
      token: `card-${number}`,
      brand: "visa",
      activationStatus: "ACTIVATED",
      frozen: false,
      frozenAt: frozenDaysAgo === undefined ? null : daysAgo(store, frozenDaysAgo, 9),
      blocked: false,
      ...expirationDates(store, expiresInDays ?? 500 + number * 17),
      ...state,
    });
    if (card.fundType !== "BUDGET") continue;
    const own = { limit: amount, recurringAmount: kind === "vendor" ? amount : 0, shareBudgetFunds: !amount };
    addAllocations(store, budget, { isVendorCard: true, card, user, ...own }, periodsOf(store, budget));
  }
}
