/*
 * Runs both pickers of actions over one person per row and compares the titles they give, joined
 * by spaces, with the expected words, so the order counts as much as the choice. A row overrides
 * the flags of somebody without roles, and adds a user whose company does or doesn't pay expenses
 * back.
 */
import { mapValues } from "es-toolkit";
import { expect, test } from "vitest";
import { allActionsFor, quickActionsFor } from "./actionsFor";
import type { Actions } from "./useActions";

/**
 * An action missing here would be undefined and drop out of the lists unnoticed, since the cast
 * below hides it from the compiler.
 */
const names = {
  newCard: "card",
  sendFunds: "send",
  requestFunds: "request",
  receipt: "receipt",
  reimbursement: "reimbursement",
  payment: "payment",
  rewards: "rewards",
  newPerson: "person",
  newBudget: "budget",
};
const actions = mapValues(names, (title) => ({ title })) as unknown as Actions;

const nobody = { isAdmin: false, isBudgetOwner: false, isBookkeeper: false, isBudgetMember: false };
/**
 * The pickers read no more of a user than these two values.
 */
const userOf = (active: boolean, frozen = false) =>
  ({ frozen, company: { reimbursementsInfo: { active } } }) as Parameters<typeof quickActionsFor>[0]["user"];

const everything = "card send receipt payment rewards reimbursement person budget";
const owners = "card send receipt request";

// Take the bookkeeper who owns a budget but is in no other: paysOthers is true, which rules out
// requesting, and hasReceipts is false, which leaves "send" alone.
test.each([
  ["a member", {}, userOf(false), "receipt request", ""],
  ["a member of a company that pays expenses back", {}, userOf(true), "receipt request reimbursement", ""],
  ["a frozen member of such a company", {}, userOf(true, true), "receipt request", ""],
  ["a budget owner", { isBudgetOwner: true }, userOf(false), "send receipt", owners],
  [
    "an owner in a company that pays expenses back",
    { isBudgetOwner: true },
    userOf(true),
    "send receipt reimbursement",
    `${owners} reimbursement`,
  ],
  ["a frozen owner there", { isBudgetOwner: true }, userOf(true, true), "send receipt", owners],
  ["an administrator", { isAdmin: true }, userOf(true), "send receipt reimbursement", everything],
  ["a bookkeeper", { isBookkeeper: true }, userOf(false), "receipt request", ""],
  ["a bookkeeper who owns a budget", { isBookkeeper: true, isBudgetOwner: true }, userOf(false), "send", ""],
  [
    "a bookkeeper who owns one and is in another",
    { isBookkeeper: true, isBudgetOwner: true, isBudgetMember: true },
    userOf(false),
    "send receipt",
    owners,
  ],
])("%s", (_, role, user, quick, all) => {
  const person = { ...nobody, ...role, user };
  const titles = (list: { title: string }[]) => list.map(({ title }) => title).join(" ");
  expect(titles(quickActionsFor(person, actions))).toBe(quick);
  expect(titles(allActionsFor(person, actions))).toBe(all);
});
