/*
 * Fills the store with sample purchases: each is given an amount and a time, bought with its card,
 * and then gets tags, a receipt and approvals as its age allows. Variety comes from remainders of
 * the purchase's number and from its age in days, not from chance. Exceptions come after the
 * purchases because they pick among those already made.
 */
import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { connection } from "../connection";
import type { Size } from "../features";
import { merchants } from "../merchants/merchants";
import { receiptOf } from "../receipts/paper";
import type { Entity, Store } from "../store";
import { valuesOf } from "../tags/tagTypes";
import { eligibleFor } from "./approvers";
import { buy } from "./buy";
import { addExceptions } from "./exceptions";
import { addIncidents } from "./incidents";
import { type Purchase, purchases } from "./purchases";
import { decide } from "./review";

type Transaction = Types["Transaction"];

/** When shops get their money: then it is the same day here and where the company is, for which statements count. */
const settlingHour = 18;

/**
 * The amount is optional because a turn is laid over a purchase that has one: a dispute leaves it
 * alone, a refund negates it.
 */
type Turn = Omit<Transaction, "amount"> & { amount?: number };

/** Every so many purchases go another way than most. */
const turns: [every: number, from: number, turn: (amount: number) => Turn][] = [
  [
    17,
    6,
    (amount) => ({
      type: "DECLINE",
      amount: amount * 30, // more than there is
      subtype: "DECLINED",
      clearedAt: null,
      declineDetails: { code: "card_insufficient_funds", reason: "Insufficient funds" },
    }),
  ],
  [19, 14, (amount) => ({ subtype: "CREDIT_VOUCHER", amount: -amount })],
  [23, 21, () => ({ disputeInfo: { isDisputed: true } })],
];

/** An amount between a merchant's usual ones, always the same for the same purchase. */
const amountOf = (number: number, { from, to }: { from: number; to: number }) =>
  from + ((number * 7919) % (to - from + 1));

/** Older purchases have been completed. */
const lacks = (number: number, age: number, every: number) => age < 40 && number % every === 1;

function fillIn(store: Store, { tags, user }: Transaction, number: number, { merchant, note, daysAgo: age }: Purchase) {
  const { category } = merchants[merchant];
  for (const tag of tags ?? []) {
    const values = valuesOf(store, tag.tagType);
    const choose = (...chosen: (Types["TagValue"] | undefined)[]) => {
      // An undefined value becomes an empty list and vanishes, so a category that was not found
      // leaves the selection empty.
      tag.selectedTagValues = connection(chosen.flatMap((value) => value ?? []));
    };
    tag.updateMethod = "SINGLE";
    if (tag.tagType?.name === "Category") {
      const found = values.find(({ value }) => value === category);
      tag.suggestedTagValues = found ? [found] : [];
      // Skips the selection but keeps the suggestion set above, so the tag is left open with a
      // proposal.
      if (lacks(number, age, 9)) continue;
      choose(found);
      if (number % 2) tag.updateMethod = "AUTO";
    } else if (lacks(number, age, 5)) {
      choose();
    } else if (tag.tagType?.kind === "NOTE") tag.note = note;
    else if (tag.tagType?.kind === "USER_SELECTOR") tag.selectedUsers = connection([user!, store.entity("User", 8)]);
    else if (tag.tagType?.multiSelect) choose(...values.slice(0, number % 3));
    else choose(values[number % values.length]);
  }
}

/** Lets those who may approve a purchase do so, until it is decided. */
function review(store: Store, transaction: Entity<"Transaction">, number: number, age: number) {
  const isDenied = number % 11 === 0;
  for (const { approverType } of transaction.reviewers ?? []) {
    const [approver] = eligibleFor(store, transaction, approverType!);
    // The second approval of some is still to come.
    if (approverType === "ADMIN" && age < 35) return;
    const note = isDenied ? "Please ask before you buy this." : null;
    // Decided a day after settling, in seconds. The settling time is there because addPurchase
    // sends only settled purchases that were not declined.
    decide(store, transaction, approver!, { isApproved: !isDenied, note, at: transaction.clearedAt! + 86_400 });
    // One denial settles the matter, so later reviewers are not asked.
    if (isDenied) return;
  }
}

function addPurchase(store: Store, number: number, purchase: Purchase) {
  const { card, merchant, daysAgo: age } = purchase;
  // Number 2 with a range of 1,000 to 1,999 gives 15,838 % 1,000 = 838, hence 1,838. Both ends of
  // the range can occur.
  const amount = amountOf(number, merchants[merchant]);
  // Today's were made at midnight: the app never shows one that lies ahead.
  const occurredAt = age ? daysAgo(store, age, 8 + (number % 11), (number * 7) % 60) : daysAgo(store, 0);
  // Settling comes two days after the purchase, so from an age of 3 on it falls on yesterday at
  // the latest and never lies ahead.
  const hasSettled = age > 2;
  // The first turn that fits wins: 6, 23 and 40 are declined, 14 and 33 refunded, 21 and 44
  // disputed. Number 261 fits the first two and is declined.
  const turn = hasSettled && turns.find(([every, from]) => number % every === from % every)?.[2](amount);
  // The turn is spread last so that it overrides the usual values, such as the settling time that
  // a declined purchase must not have.
  const transaction = buy(store, store.entity("Card", card), {
    number,
    merchant,
    amount,
    occurredAt,
    clearedAt: hasSettled ? daysAgo(store, age - 2, settlingHour) : null,
    isLocked: age > 90,
    syncStatus: age > 90 ? "SYNCED" : "NOT_SYNCED",
    ...turn,
  });
  fillIn(store, transaction, number, purchase);
  if (transaction.type === "DECLINE") return;
  if (!lacks(number, age, 4)) {
    transaction.receipts = [receiptOf(store, number, merchants[merchant].name, amount, occurredAt)];
  }
  // These are the steps by which the receipt, the other tags and the category are left out above.
  // They must change together, or incomplete purchases would be reviewed.
  const lacksSomething = [4, 5, 9].some((every) => lacks(number, age, every));
  if (age > 20 && !lacksSomething) review(store, transaction, number, age);
}

export function history(store: Store, size: Size) {
  // Numbers start at 1, and the remainders that choose turns, gaps and denials count from there.
  for (const [index, purchase] of purchases(size.purchases).entries()) addPurchase(store, index + 1, purchase);
  addExceptions(store);
  addIncidents(store);
}
