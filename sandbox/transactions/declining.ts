/*
 * Checks whether a card can pay for a purchase and records a declined transaction if it can't.
 * decline takes the first reason that refusalOf finds, stores the refusal through buy and then
 * looks at the run of refusals, which can block the card. If nothing stands in the way it returns
 * undefined without storing anything, and the caller has to call buy.
 */
import type { Types } from "~/generated/api";
import { creditOf } from "../books/books";
import { availableFunds } from "../budgets/allocations";
import { allocationOf, hasExpired, isPhysical } from "../cards/cards";
import { programOf } from "../company/programs";
import { isStoppedForFraud } from "../fraud/suspicion";
import { categoryOf, merchants } from "../merchants/merchants";
import type { Entity, Store } from "../store";
import { buy, type Purchase } from "./buy";
import { blockedCode, mostRefusals, refusalsInARow } from "./refusals";

type Card = Entity<"Card">;

/** What the card network calls the merchants of a category. */
const groupsOf: { [category: string]: string[] } = { Meals: ["Restaurants", "Coffee shops"] };

/**
 * Without a control type every merchant passes. Under ALLOW only the named groups pass, and under
 * another type exactly those are refused. A category missing from groupsOf is never named, so
 * ALLOW refuses it.
 */
function isAllowedAt(merchant: string | null | undefined, { policy }: Types["Budget"]): boolean {
  const { type, mccGroups } = policy?.merchantControl ?? {};
  // Comparing with true turns undefined, the result without any groups, into false.
  const isNamed = mccGroups?.some(({ name }) => groupsOf[categoryOf(merchant)]?.includes(name!)) === true;
  return !type || isNamed === (type === "ALLOW");
}

type Refusal = [isDue: unknown, code: string, reason: string];

/** Why a card doesn't pay for something: the first one counts. The app knows each by its code. */
function refusalOf(store: Store, card: Card, amount: number, merchant: string | null | undefined) {
  const { frozen, frozenReason: cause } = card;
  // A card without an allocation gets an empty budget, so no merchant rule or limit applies and
  // the missing funds refuse it.
  const funds = allocationOf(store, card);
  const budget = funds?.budget ?? {};
  const credit = programOf(card);
  // The order decides which reason is given: a card frozen with its company gets
  // company_not_active before the general card_suspended. All conditions are worked out up front,
  // so each has to cope with missing data. A maxTxSize of 0 means no limit.
  const refusals: Refusal[] = [
    [card.deleted, "card_cancelled", "Card canceled"],
    [card.activationStatus !== "ACTIVATED", "card_not_active", "Card not activated"],
    [hasExpired(store, card), "card_expired", "Card expired"],
    [card.blocked, blockedCode, "Card blocked"],
    [frozen && cause === "COMPANY_FROZEN", "company_not_active", "Company frozen"],
    [isStoppedForFraud(card), "fraud_reported", "Fraud reported"],
    [frozen || card.user?.frozen, "card_suspended", "Card locked"],
    [!isAllowedAt(merchant, budget), "merchant_not_allowed", "Merchant not allowed"],
    [amount > (budget.policy?.maxTxSize || Infinity), "exceeds_transaction_limit", "Transaction limit exceeded"],
    [!funds || amount > availableFunds(store, funds), "card_insufficient_funds", "Insufficient funds"],
    [credit && amount > creditOf(store, credit).availableBalance, "company_insufficient_funds", "Credit limit reached"],
  ];
  const [, code, reason] = refusals.find(([isDue]) => isDue) ?? [];
  return code ? { code, reason } : undefined;
}

/** Declines what a card can't pay for, and gives that. Whatever it can pay for is left to the caller. */
export function decline(store: Store, card: Card, purchase: Purchase): Entity<"Transaction"> | undefined {
  const { merchant, amount, cleanedMerchantName } = purchase;
  const shop = merchant ? merchants[merchant].name : cleanedMerchantName;
  const declineDetails = refusalOf(store, card, amount, shop);
  if (!declineDetails) return undefined;
  const declined = { type: "DECLINE", subtype: "DECLINED", threeDsStatus: null, declineDetails } as const;
  // The decline fields override those of the purchase, and with type DECLINE buy starts no review.
  const refused = buy(store, card, { ...purchase, ...declined });
  // Read after buy, so the new refusal is part of the run counted below.
  const purchases = store.all("Transaction").filter((one) => one.card === card);
  if (isPhysical(card) && refusalsInARow(purchases).at(-1)?.[1] === mostRefusals) card.blocked = true;
  return refused;
}
