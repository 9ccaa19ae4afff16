/*
 * Checks the functions behind the dispute form with plain values; no component is rendered. The
 * first table goes through openingOf, which turns a dispute type and the answers so far into
 * questions and a form key. The other tests build a single question with ask and look at whether
 * an answer to it counts, which text it becomes and which amounts it may have.
 */
import { expect, test } from "vitest";
import { DisputeFormQuestionType, DisputeType } from "~/app/core/schemaEnums";
import { type Answer, isAnswered, mostOf, responseTo } from "./answers";
import { openingOf, type Question } from "./questions";

const { FRAUD, DUPLICATE_CHARGE, MISSING_REFUND, OVERCHARGED, UNSPECIFIED } = DisputeType;
const twice = "My card has multiple charges from one purchase";
const otherPayment = "My card was charged but I already paid with another payment";

// After the name come the type, whether the card is physical, the answers by question id, and the
// ids and form key expected. The choice in twice has no form, so openingOf goes on to question 5
// and stops there without a key. With otherPayment it returns at 4 already, and the "Service" left
// under 5 changes nothing.
test.each<[string, DisputeType, boolean, { [id: string]: string }, string[], string | undefined]>([
  ["a stolen card", FRAUD, true, {}, [], "DISPUTE_PHYSICAL_FRAUD"],
  ["a stolen number", FRAUD, false, {}, [], "DISPUTE_VIRTUAL_FRAUD"],
  ["too much", OVERCHARGED, false, {}, [], "DISPUTE_OVERCHARGED_OR_PARTIAL"],
  ["a refund, before the answer", MISSING_REFUND, false, {}, ["2"], undefined],
  ["a refund", MISSING_REFUND, false, { 2: "Service" }, ["2"], "DISPUTE_MISSING_REFUND_SERVICE"],
  ["charged twice", DUPLICATE_CHARGE, false, { 4: twice }, ["4", "5"], undefined],
  [
    "paid otherwise, after another answer",
    DUPLICATE_CHARGE,
    false,
    { 4: otherPayment, 5: "Service" },
    ["4"],
    "DISPUTE_MULTIPLE_CHARGES_OTHER_PAYMENT",
  ],
  ["nothing that has a form", UNSPECIFIED, false, {}, [], undefined],
])("%s leads to its own form", (_, type, isPhysical, answers, questions, formKey) => {
  const opening = openingOf(type, isPhysical, answers);
  expect({ ...opening, questions: opening.questions.map(({ id }) => id) }).toEqual({ questions, formKey });
});

const ask = (questionType: DisputeFormQuestionType, ...choices: string[]): Question => ({
  id: "1",
  title: "?",
  questionType,
  choices,
});
const { AMOUNT, DATE, FILE, RADIO, RADIO_DATE, RADIO_TEXT_AREA, TEXT_AREA } = DisputeFormQuestionType;
/**
 * Months count from 0 in a Date: 2 is March, hence the 3-7-2024 expected below.
 */
const date = new Date(2024, 2, 7);

test.each<[string, Question, Answer, string | false]>([
  ["a choice", ask(RADIO, "Yes", "No"), { choice: "Yes" }, "Yes"],
  ["a choice that needs words", ask(RADIO_TEXT_AREA, "Yes", "No"), { choice: "Yes" }, false],
  ["the same with them", ask(RADIO_TEXT_AREA, "Yes", "No"), { choice: "Yes", text: "My son" }, "Yes - My son"],
  ["words left from another choice", ask(RADIO_TEXT_AREA, "Yes", "No"), { choice: "No", text: "My son" }, "No"],
  ["something else", ask(RADIO_TEXT_AREA, "Cash", "Other"), { choice: "Other", text: "Barter" }, "Other - Barter"],
  [
    "a lost card",
    ask(RADIO_DATE, "Yes, I have the card with me", "No, the card is lost or stolen"),
    { choice: "No, the card is lost or stolen", date },
    "No, the card is lost or stolen - 3-7-2024",
  ],
  ["a day", ask(DATE), { date }, "3-7-2024"],
  ["no money", ask(AMOUNT), { cents: 0 }, "$0.00"],
  ["no amount", ask(AMOUNT), {}, false],
  ["blanks", ask(TEXT_AREA), { text: "  " }, false],
  ["a text that is too long", ask(TEXT_AREA), { text: "x".repeat(256) }, false],
  ["no file", ask(FILE), { files: [] }, false],
])("an answer counts or not: %s", (_, question, answer, response) => {
  // For an answer that doesn't count, the && itself yields false and responseTo isn't called, so
  // the last column is either false or the exact text.
  expect(isAnswered(question, answer) && responseTo(question, answer)).toBe(response);
});

test("nobody owed more than they were charged, and whoever was charged too much owed less", () => {
  // The charge is 2400 cents. A missing refund may be all of it, so only 2401 fails; an overcharge
  // must stay below it, so 2400 fails too.
  const accepts = (type: DisputeType, cents: number) => isAnswered(ask(AMOUNT), { cents }, mostOf(type, 2400));
  expect([MISSING_REFUND, OVERCHARGED].map((type) => [2399, 2400, 2401].map((cents) => accepts(type, cents)))).toEqual([
    [true, true, false],
    [true, false, false],
  ]);
});

test("an optional question may stay empty, and no text gets too long by that", () => {
  const question = { ...ask(TEXT_AREA), optional: true };
  // Being optional only excuses a missing answer: 256 characters are refused as in the table
  // above.
  expect([isAnswered(question), isAnswered(question, { text: "x".repeat(256) })]).toEqual([true, false]);
});
