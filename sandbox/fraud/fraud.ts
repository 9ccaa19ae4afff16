/*
 * Records whether a purchase is fraud, and turns doubtful purchases into alerts for the card's
 * holder. Every verdict passes through reviewFraud: payOddly gives it a mere suspicion, and the
 * two mutations give it the holder's answer by way of answer. The verdict is kept on the
 * transaction as its fraudReview, and the alerts are worked out from there, so an answer closes
 * its alert without a second record to update.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { cardInfo } from "../cards/alerts";
import type { Context, Feature, Fields } from "../features";
import { letOff } from "../statements/charges";
import type { Entity, Store } from "../store";
import { buy, type Purchase } from "../transactions/buy";
import { filledInOf } from "../transactions/completeness";
import { seenTransaction } from "../transactions/seen";
import { isReported, isSuspicious } from "./suspicion";

type Review = NonNullable<Types["Transaction"]["fraudReview"]>;

export function reviewFraud(store: Store, transaction: Entity<"Transaction">, review: Omit<Review, "id">) {
  // Must be read before the new review is attached below. A repeated report is then no news, and
  // the amount isn't let off twice.
  const isNews = review.isFraud && !isReported(transaction);
  const { type, amount, companyProgram } = transaction;
  // Only cleared money is let off. A missing amount fails the comparison too, since null > 0 is
  // false.
  if (isNews && type === "CLEAR" && amount! > 0) letOff(store, companyProgram, amount!, "Fraud");
  const fields = filledInOf(store, transaction).flatMap(({ tags }) => tags ?? []);
  if (isNews) for (const tag of fields) tag.isRequired = false; // nobody has to complete it
  // The review borrows the transaction's number: an id that decodes to "Transaction:12" gives 12.
  transaction.fraudReview = store.entity("FraudReview", Number(atob(transaction.id).split(":")[1]), review);
  return { fraudReview: transaction.fraudReview };
}

/** Tries to pay in a way that looks like fraud: it is declined, and the card's holder is asked whether it was theirs. */
export function payOddly(store: Store, card: Entity<"Card">, purchase: Purchase) {
  // The purchase is spread first, so the fields of the decline win over whatever it brings.
  const declined = buy(store, card, {
    ...purchase,
    type: "DECLINE",
    subtype: "DECLINED",
    threeDsStatus: null,
    declineDetails: { code: "suspicious_activity", reason: "Suspicious activity" },
  });
  // With a confidence but no isFraud the question stays open, and reviewFraud lets nothing off.
  reviewFraud(store, declined, { fraudConfidence: "MEDIUM" });
}

const hasOtherSuspicions = (store: Store, { id, card }: Entity<"Transaction">) =>
  store
    .all("Transaction")
    .some((one) => one.card === card && one.id !== id && (one.fraudReview?.isFraud || isSuspicious(one)));

/** The holder's word on a purchase. A report of fraud stands; to repeat it changes nothing. */
function answer(context: Context, transactionId: string, isFraud: boolean) {
  const transaction = seenTransaction(context, transactionId);
  if (transaction.user !== context.user) throw new GraphQLError("not_authorized");
  // The answer can change in one direction only: valid may become fraud, but fraud never becomes
  // valid.
  if (transaction.fraudReview?.isFraud && !isFraud) throw new GraphQLError("The purchase was reported as fraud");
  const review = reviewFraud(context.store, transaction, { isFraud });
  return { ...review, hasOtherSuspicions: hasOtherSuspicions(context.store, transaction) };
}

export const fields: Fields = {
  Mutation: {
    markAsFraud: (_, { input }, context) => answer(context, input.transactionId, true),
    markAsValid: (_, { input }, context) => answer(context, input.transactionId, false),
  },
};

export const derived: Feature["derived"] = {
  Alert: (store) =>
    store.all("Transaction").flatMap((transaction) => {
      const { id, user, card, amount, fraudReview, occurredAt } = transaction;
      // A purchase that the holder reported without being asked has no confidence, and so needs no
      // alert.
      if (!fraudReview?.fraudConfidence) return [];
      const info = {
        ...cardInfo(card!),
        amount,
        cleaned_merchant_name: transaction.cleanedMerchantName,
        merchant_name: transaction.merchantName,
        transaction_id: id,
        transaction_ids: [id],
        fraud_confidence: fraudReview.fraudConfidence.toLowerCase(),
      };
      const isAnswered = !isSuspicious(transaction);
      return alertOf("SUSPICIOUS_TRANSACTION", transaction, { user, at: occurredAt, info, isAnswered });
    }),
};
