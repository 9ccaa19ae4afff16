/*
 * Fills the store with demo purchases, each with its card, merchant, receipt, tags and review. A
 * purchase's place in the list, counted from 1, is its number, and from that follow its amount,
 * its time of day and any unusual turn. The same list therefore gives the same variations, while
 * moving an entry changes them for all that shift.
 */
import type { Types } from "~/generated/api";
import { cardOwners } from "../cards/cards";
import { daysAgo } from "../clock";
import { merchantFields, merchants } from "../merchants/merchants";
import { receiptOf } from "../receipts/paper";
import type { Store } from "../store";
import { addTags } from "../tags/tags";
import { purchases } from "./purchases";

type Transaction = Types["Transaction"];

/** Every so many purchases go another way than most. */
const turns: [every: number, from: number, turn: (amount: number) => Transaction][] = [
  [17, 6, () => ({ type: "DECLINE", subtype: "DECLINED", clearedAt: null, transactionReview: null, receipts: [] })],
  [19, 14, (amount) => ({ subtype: "CREDIT_VOUCHER", amount: -amount })],
  [23, 21, () => ({ disputeInfo: { isDisputed: true } })],
];

/** An amount between a merchant's usual ones, always the same for the same purchase. */
function amountOf(number: number, { from, to }: { from: number; to: number }) {
  // The `+ 1` lets `to` itself come up. From 500 to 1500, purchase 1 gets 500 + 7919 % 1001 =
  // 1412.
  return from + ((number * 7919) % (to - from + 1));
}

/**
 * Purchases of up to 20 days still wait for approval; of the older ones, numbers 11, 22, 33 and so
 * on are denied.
 */
function reviewOf(store: Store, number: number, age: number) {
  const decided = number % 11 === 0 ? "DENIED" : "APPROVED";
  const status = age > 20 ? decided : "AWAITING_BUDGET_OWNER_APPROVAL";
  return store.entity("TransactionReview", number, {
    mostRecentStatus: store.entity("TransactionReviewStep", number, { status }),
  });
}

export function seed(store: Store) {
  for (const [index, { card: cardNumber, merchant, note, daysAgo: age }] of purchases.entries()) {
    const number = index + 1;
    const owners = cardOwners(store, cardNumber);
    const isFirstCompany = owners.company === store.entity("Company", 1);
    const amount = amountOf(number, merchants[merchant]);
    // Today's were made at midnight: the app never shows one that lies ahead.
    const occurredAt = age ? daysAgo(store, age, 8 + (number % 11), (number * 7) % 60) : daysAgo(store, 0);
    // More than two days also keeps `clearedAt`, two days after the purchase, in the past: at an
    // age of 3 it is one day ago.
    const hasSettled = age > 2;
    // The first turn that fits wins: 6, 23 and 40 are declined, and so would be 261, which fits
    // the credit too. Without a turn, the spread of `false` or `undefined` below adds nothing.
    const turn = hasSettled && turns.find(([every, from]) => number % every === from % every)?.[2](amount);
    // `turn` has to be spread last to replace the usual values. The receipt is made before that,
    // with the positive amount even for a credit.
    store.entity("Transaction", number, {
      ...owners,
      card: store.entity("Card", cardNumber),
      ...merchantFields(store, merchant),
      amount,
      type: hasSettled ? "CLEAR" : "AUTHORIZATION",
      subtype: hasSettled ? "CLEARED" : "AUTHORIZATION",
      occurredAt,
      authorizedAt: occurredAt,
      clearedAt: hasSettled ? daysAgo(store, age - 2, 3) : null,
      threeDsStatus: "place" in merchants[merchant] ? null : "ACCEPTED",
      isLocked: age > 90,
      tags: isFirstCompany ? addTags(store, number, number % 5 === 1 ? null : note) : [],
      transactionReview: hasSettled && isFirstCompany ? reviewOf(store, number, age) : null,
      receipts: number % 4 === 1 ? [] : [receiptOf(store, number, merchants[merchant].name, amount, occurredAt)],
      ...turn,
    });
  }
}
