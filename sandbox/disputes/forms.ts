/*
 * Holds the questions for each kind of dispute and puts them into the store. Small builders make
 * one question of each type, and the forms are put together from these and from a few shared
 * questions. `seed` stores a form under a number that follows from its place in `forms`, and
 * `formOf` works out the same number from the key. The two agree as long as both count through the
 * same object in the same order.
 */
import type { Types } from "~/generated/api";
import type { Entity, Store } from "../store";

type Question = Types["DisputeFormQuestion"];

/**
 * Like the other builders, leaves the id out, since a question gets its number only when `seed`
 * stores it. Without `optional` a question must be answered.
 */
const radio = (title: string, choices: string[]): Question => ({ type: "RADIO", title, choices });
const text = (title: string, subtitle?: string): Question => ({ type: "TEXT_AREA", title, subtitle });
const date = (title: string): Question => ({ type: "DATE", title });
const amount = (title: string): Question => ({ type: "AMOUNT", title });
const files = (title: string, subtitle?: string): Question => ({ type: "FILE", title, subtitle });
/**
 * Returns a copy, so a question can be optional in one form and still be required where it is used
 * as it is.
 */
const optional = (question: Question): Question => ({ ...question, optional: true });

const yesNo = ["Yes", "No"];
/** Whoever says yes is asked for more. */
const detailed = (title: string, boxLabel: string, boxPlaceholder = ""): Question => ({
  type: "RADIO_TEXT_AREA",
  title,
  choices: yesNo,
  boxLabel,
  boxPlaceholder,
});
/**
 * Like `detailed`, but asks for a date in place of a text. Both offer the same two choices.
 */
const dated = (title: string, boxLabel: string): Question => ({
  type: "RADIO_DATE",
  title,
  choices: yesNo,
  boxLabel,
});

/**
 * Shared by many forms, so a new wording here changes all of them. In each form the question is
 * stored under a number of its own.
 */
const whatHappened = text("What happened?", "The more you tell us, the better the outcome.");
/** Many only phone. */
const correspondence = optional(
  files(
    "Add what you have written to the merchant",
    "E-mails, chats or letters that show how you tried to settle this.",
  ),
);
const proof = (what: string) => files(`Add ${what}`);
/**
 * Optional, because `checkAnswers` would otherwise refuse everybody who has nothing more to add.
 */
const moreFiles = optional(files("Is there anything else that supports your case?"));
/**
 * Used where goods may have gone back: a cancelled purchase, a missing refund for merchandise, and
 * a damaged or incorrect item.
 */
const returned = dated("Have you returned the merchandise?", "When did you return it?");
const terms = detailed("Were you told of the merchant's terms for cancellations?", "What do they say?");

/**
 * Common to both forms for fraud. The one for physical cards puts a question about the card in
 * front of these, which makes five in place of four.
 */
const fraud = [
  detailed("Do you know who made this charge?", "Tell us who", "Name, and how you know them"),
  radio("Have you done business with this merchant before?", yesNo),
  whatHappened,
  moreFiles,
];

/** What the bank wants to know, by the key of each form. */
const forms: { [key: string]: Question[] } = {
  DISPUTE_PHYSICAL_FRAUD: [
    {
      type: "RADIO_DATE",
      title: "Do you still have the card?",
      choices: ["Yes, I have the card with me", "No, the card is lost or stolen"],
      boxLabel: "When did you last have it?",
    },
    ...fraud,
  ],
  DISPUTE_VIRTUAL_FRAUD: fraud,
  DISPUTE_CANCELLED_SUBSCRIPTION: [date("When did you cancel the subscription?"), terms, whatHappened, correspondence],
  DISPUTE_CANCELLED_PURCHASED_GOODS: [
    date("When did you cancel the purchase?"),
    returned,
    whatHappened,
    correspondence,
  ],
  DISPUTE_CANCELLED_RESERVATION: [date("When did you cancel the reservation?"), terms, whatHappened, correspondence],
  DISPUTE_MISSING_REFUND_MERCHANDISE: [
    amount("How much were you promised?"),
    returned,
    proof("the merchant's promise of a refund"),
    whatHappened,
  ],
  DISPUTE_MISSING_REFUND_SERVICE: [
    amount("How much were you promised?"),
    date("When were you promised the refund?"),
    proof("the merchant's promise of a refund"),
    whatHappened,
  ],
  DISPUTE_NEVER_ARRIVED_MERCHANDISE: [
    text("What did you order?"),
    date("When was it to arrive?"),
    proof("your order confirmation"),
    correspondence,
  ],
  DISPUTE_NEVER_ARRIVED_SERVICE: [
    text("What service did you order?"),
    date("When was it to be provided?"),
    radio("Is the merchant still in business?", ["Yes", "No", "I don't know"]),
    correspondence,
  ],
  DISPUTE_MULTIPLE_CHARGES_OTHER_PAYMENT: [
    {
      type: "RADIO_TEXT_AREA",
      title: "How did you pay?",
      choices: ["Cash", "Another card", "Other"],
      boxLabel: "Tell us how",
    },
    proof("a receipt of the other payment"),
    whatHappened,
  ],
  DISPUTE_MULTIPLE_CHARGES_SERVICE: [date("When was the first charge?"), whatHappened, moreFiles],
  DISPUTE_MULTIPLE_CHARGES_MERCHANDISE: [
    date("When was the first charge?"),
    text("What did you order?"),
    proof("your order confirmation"),
  ],
  DISPUTE_DAMAGED_OR_INCORRECT_ITEM: [
    radio("What is wrong with the item?", ["It arrived damaged", "It isn't what I ordered"]),
    returned,
    whatHappened,
    proof("pictures of the item"),
  ],
  DISPUTE_OVERCHARGED_OR_PARTIAL: [
    amount("How much should it have been?"),
    proof("a receipt with the right amount"),
    whatHappened,
  ],
  DISPUTE_DISSATISFACTORY: [
    text("What did you expect, and what did you get?"),
    detailed("Did you give the merchant a chance to put it right?", "What came of it?"),
    correspondence,
  ],
};

/**
 * Founds every form along with its questions, whether or not anybody asks for it.
 */
export function seed(store: Store) {
  // The place in `forms` becomes part of the ids. A form added at the end leaves the others alone,
  // while one put in between moves all that follow to new numbers.
  for (const [place, questions] of Object.values(forms).entries()) {
    // Steps of a hundred keep questions apart from those of the next form: the first form is 100
    // with questions 101 to 105, the second 200 with 201 to 204. A form can hold 99 questions
    // before its numbers run into the next form's.
    const number = (place + 1) * 100;
    store.entity("DisputeForm", number, {
      questions: questions.map((question, index) => store.entity("DisputeFormQuestion", number + index + 1, question)),
    });
  }
}

/**
 * Finds a form by its key, or gives null for a key that is missing or unknown. The form must have
 * been seeded, since no questions are passed on here.
 */
export function formOf(store: Store, key: string | null | undefined): Entity<"DisputeForm"> | null {
  // Keys and values of an object come in the same order, so this is the place that `seed` has
  // counted. No form has an empty key, so null ends up as -1.
  const place = Object.keys(forms).indexOf(key ?? "");
  // DISPUTE_OVERCHARGED_OR_PARTIAL is at place 13, which gives number 1400, with its questions at
  // 1401 to 1403.
  return place < 0 ? null : store.entity("DisputeForm", (place + 1) * 100);
}
