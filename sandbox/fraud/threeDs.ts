/*
 * Lets a card's holder accept or refuse a payment before it is made. The payment waits as a
 * PENDING challenge, which carries all that is needed to buy later. The mutation finds it by its
 * acsTransactionId, and settle moves it once to ACCEPTED, REJECTED or TIMED_OUT. The alerts are
 * worked out from the same challenges, so they follow the status by themselves.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { cardInfo } from "../cards/alerts";
import { now } from "../clock";
import type { Feature, Fields } from "../features";
import { type MerchantKey, merchantFields } from "../merchants/merchants";
import type { Entity, Store } from "../store";
import { buy } from "../transactions/buy";
import { decline } from "../transactions/declining";

/**
 * In seconds, like now(). A challenge from second 1000 can still be answered at 1600, and is too
 * late at 1601.
 */
const patienceSeconds = 10 * 60;

/** The shop has given up. */
const isTooLate = ({ occurredAt }: Types["ThreeDsChallenge"]) => occurredAt! + patienceSeconds < now();

/** Begins a payment that its card's holder is asked about first. */
export function challenge(store: Store, card: Entity<"Card">, merchant: MerchantKey, amount: number) {
  // The merchant's details are kept on the challenge, as settle has no merchant key to look them
  // up with.
  const { merchantName, cleanedMerchantName, merchantData } = merchantFields(store, merchant);
  return store.add("ThreeDsChallenge", {
    acsTransactionId: crypto.randomUUID(),
    corvenaStatus: "PENDING",
    card,
    amount,
    merchantName,
    cleanedMerchantName,
    merchantData,
    occurredAt: now(),
  });
}

function settle(store: Store, asked: Entity<"ThreeDsChallenge">, result: "ACCEPTED" | "REJECTED") {
  const { amount, merchantName, cleanedMerchantName, merchantData } = asked;
  const card = asked.card as Entity<"Card">;
  // Lateness outweighs the answer: a late yes buys nothing, and a late no doesn't freeze the card.
  asked.corvenaStatus = isTooLate(asked) ? "TIMED_OUT" : result;
  if (asked.corvenaStatus === "ACCEPTED") {
    const purchase = { merchantName, cleanedMerchantName, merchantData, amount: amount! };
    // Minutes may have passed since the question, so the card is checked again. If it is declined
    // now, the challenge stays ACCEPTED without a purchase.
    if (!decline(store, card, purchase)) buy(store, card, { ...purchase, threeDsStatus: "ACCEPTED" });
  }
  if (asked.corvenaStatus === "REJECTED") {
    Object.assign(card, { frozen: true, frozenReason: "THREE_DS_REJECTED", frozenAt: now() });
  }
}

export const fields: Fields = {
  Mutation: {
    threeDsChallenge(_, { input: { acsTransactionId, result } }, { store, user }) {
      const asked = store.all("ThreeDsChallenge").find((one) => one.acsTransactionId === acsTransactionId);
      // An unknown id ends here too, since undefined is not the user.
      if (asked?.card?.user !== user) throw new GraphQLError("not_authorized");
      if (result !== "ACCEPTED" && result !== "REJECTED") throw new GraphQLError("Validation Error: this is no answer");
      // A second answer changes nothing and gets the challenge back as it stands.
      if (asked.corvenaStatus === "PENDING") settle(store, asked, result);
      return asked;
    },
  },
};

export const derived: Feature["derived"] = {
  Alert: (store) =>
    store.all("ThreeDsChallenge").map((asked) => {
      const { acsTransactionId, card, amount, merchantName, cleanedMerchantName, occurredAt, corvenaStatus } = asked;
      // occurredAt counts seconds and Date takes milliseconds, hence the factor: 86400 becomes
      // 1970-01-02T00:00:00.000Z.
      const info = {
        ...cardInfo(card!),
        acs_transaction_id: acsTransactionId,
        amount,
        currency_code: "USD",
        merchant_name: merchantName,
        cleaned_merchant_name: cleanedMerchantName,
        merchant_logo_url: null,
        occurred_at: new Date(occurredAt! * 1000).toISOString(),
      };
      // A challenge that nobody answers stays PENDING in the store, so its age has to close the
      // alert.
      const isAnswered = corvenaStatus !== "PENDING" || isTooLate(asked);
      return alertOf("THREE_DS_CHALLENGE", asked, { user: card!.user, at: occurredAt, info, isAnswered });
    }),
};
