/*
 * Turns a history event into one English sentence. `getMessageFromEvent` looks up the event's name
 * in `messages` and calls the function found there with the event and its budget, or falls back to
 * a fixed text when there is none. Events with a list split it into the first update and the
 * others: with no others they name the receiver, otherwise they give a count. The clauses for
 * actor, period and note bring their own leading space or are empty, so the templates join them
 * without one.
 */
import { inWords, textWithin } from "~/app/core/formatting";
import {
  type BudgetEvent,
  byActor,
  dollars,
  type EventsBudget,
  forPeriod,
  nameOf,
  noteClause,
  receiverOf,
  settingTexts,
  type Update,
} from "./eventTexts";

type Message = (event: BudgetEvent, budget: EventsBudget) => string;

const unknown = "No event info found";

/**
 * A single changed setting is told with its new value, and two or more get a general sentence. No
 * field at all, or one that `settingTexts` does not know, ends in the fallback text.
 */
const budgetUpdated: Message = (event, { name }) => {
  const [field, ...others] = event.updatedFields ?? [];
  if (others.length) return `Budget settings were edited${byActor(event)}`;
  const setting = settingTexts[field ?? ""];
  return setting ? `${setting[0]} was changed to ${setting[1](event, name)}${byActor(event)}` : unknown;
};

/** What one person was sent. */
function sent(event: BudgetEvent, { amount, resultingBalance, ...update }: Update, budget: EventsBudget) {
  // The note goes without its usual comma, because the sentence continues with one right after it:
  // "by Ada with the note “Tape”, updating their assigned funds".
  const from = `${byActor(event)}${noteClause(event.note, "")}`;
  const now = `updating their assigned funds to ${dollars(resultingBalance)}${forPeriod(update, budget)}`;
  return `${receiverOf(update)} was sent ${dollars(amount)}${from}, ${now}`;
}

const fundsSentToUsers: Message = (event, budget) => {
  // A missing or empty list leaves an empty update, so the singular sentence is built and nothing
  // throws here. With several, the amount and period come from the first: three updates starting
  // with 2500 cents give "$25.00 was sent to 3 people".
  const [first = {}, ...others] = event.updates ?? [];
  if (!others.length) return sent(event, first, budget);
  const period = forPeriod(first, budget);
  return `${dollars(first.amount)} was sent to ${others.length + 1} people${byActor(event)}${period}`;
};

/**
 * A card gets its own wording, "The assigned funds for Chairs were", where a person gets "Mina's
 * assigned funds were". Both end in "were", so callers continue with "updated".
 */
const assignedFundsOf = (update: Update) =>
  update.forSubscriptionCard
    ? `The assigned funds for ${receiverOf(update)} were`
    : `${receiverOf(update)}'s assigned funds were`;

const periodReallocation: Message = (event, budget) =>
  `${assignedFundsOf(event as Update)} updated automatically to ${dollars(event.balance)}${forPeriod(event, budget)}`;

const bulkPeriodReallocation: Message = (event, budget) => {
  const [first = {}, ...others] = event.updates ?? [];
  // Taken from the event, as these updates carry no dates of their own.
  const period = forPeriod(event, budget);
  if (others.length) return `${others.length + 1} assignments were updated automatically${period}`;
  const funds = first.forSubscriptionCard ? `${receiverOf(first)} was` : `${receiverOf(first)}'s funds were`;
  return `${funds} updated automatically to ${dollars(first.balance)}${period}`;
};

/** Amounts always come along; which of them were changed is told by `updatedFields`. */
const userAllocationUpdated: Message = (event, budget) => {
  const { balance, recurringAmount } = event;
  const fields = event.updatedFields ?? [];
  const [by, period] = [byActor(event), forPeriod(event, budget)];
  const update = event as Update;
  // Either field means that the amount for later periods has changed.
  const changesLater = fields.includes("recurring_amount") || fields.includes("funder_amount");
  // Has to come first, since a change of access is told as such even if amounts are listed as
  // changed too.
  if (fields.includes("share_budget_funds"))
    return `${receiverOf(update)}'s access to shared budget funds was changed${by}`;
  // An event that lists no changed fields is told as a change of the current amount.
  if (fields.includes("amount") || !fields.length) {
    const end = event.forSubscriptionCard && !period ? "." : "";
    const now = `${assignedFundsOf(update)} updated to ${dollars(balance)}${by}${period}${end}`;
    // Without a period in the text, "future periods" would have nothing to follow, so the later
    // amount is left out.
    if (!changesLater || !period) return now;
    // With 700 cents both now and later the sentence ends in "and future periods"; with 500 now
    // and 700 later it ends in "and $7.00 for future periods".
    return recurringAmount === balance
      ? `${now} and future periods`
      : `${now} and ${dollars(recurringAmount)} for future periods`;
  }
  if (changesLater) return `${assignedFundsOf(update)} updated to ${dollars(recurringAmount)}${by} for future periods`;
  if (fields.includes("expires_at")) return `The expiration date of ${receiverOf(update)}'s funds was changed${by}`;
  return unknown;
};

const userAllocationsUpdated: Message = (event, budget) => {
  const [first = {}, ...others] = event.updates ?? [];
  const period = forPeriod(first, budget);
  // The future is mentioned only after a period and when the first update has a recurring amount
  // other than zero.
  const when = `${byActor(event)}${period}${period && first.recurringAmount ? " and future periods" : ""}`;
  if (others.length) return `${others.length + 1} assignments were updated${when}`;
  return `${assignedFundsOf(first)} updated to ${dollars(first.amount)}${when}`;
};

/**
 * Makes the message for one outcome of a reimbursement request. `noteOf` picks the field that
 * holds its note; by default there is none and the clause stays empty.
 */
const reimbursement =
  (deed: string, noteOf: (event: BudgetEvent) => string | null | undefined = () => null): Message =>
  (event) =>
    `${nameOf(event.forUser)}'s reimbursement request for ${dollars(event.amount)} was ${deed}${byActor(event)}${noteClause(noteOf(event))}`;

const countOf = (list: readonly unknown[] | null | undefined) => list?.length ?? 0;

/**
 * The keys must equal the backend's event names, as they are looked up by `eventName` as it comes.
 */
const messages: { [eventName: string]: Message } = {
  allocation_requested: ({ allocationUser, amount, note }) =>
    `${nameOf(allocationUser)} requested ${dollars(amount)} with the note, “${textWithin(note?.trim() ?? "")}”`,
  allocation_request_withdrawn: ({ allocationUser, amount }) =>
    `${nameOf(allocationUser)} deleted their request for ${dollars(amount)}`,
  allocation_request_resolved(event) {
    const { allocationUser, amount, resolution, resolutionNote } = event;
    const decision = `${inWords(resolution)}${byActor(event)}${noteClause(resolutionNote)}`;
    return `${nameOf(allocationUser)}'s fund request for ${dollars(amount)} was ${decision}`;
  },
  card_added(event, { name }) {
    // Only the middle differs; both wordings go on with "to" and the budget's name.
    const deed = event.new ? "added" : `reassigned from ${event.fromBudgetName ?? ""}`;
    return `${event.card?.name ?? ""} was ${deed} to ${name}${byActor(event)}`;
  },
  card_removed: (event, { name }) =>
    `${event.card?.name ?? ""} was ${event.deleted ? "deleted" : `removed from ${name}`}${byActor(event)}`,
  budget_created: (event) => `${event.name ?? ""} was created${byActor(event)}`,
  budget_deleted: (event, { name }) => `${name} was deleted${byActor(event)}`,
  budget_unretired: (event, { name }) => `${name} was un-retired${byActor(event)}`,
  budget_updated: budgetUpdated,
  // The event has the fields of an update at its top level, so it serves as both arguments.
  funds_sent_to_user: (event, budget) => sent(event, event as Update, budget),
  funds_sent_to_users: fundsSentToUsers,
  period_reallocation: periodReallocation,
  bulk_period_reallocation: bulkPeriodReallocation,
  // The backend's "manager" is called an owner in the texts; every other role, even a missing one,
  // reads as a member.
  user_added: (event, { name }) =>
    `${nameOf(event.budgetUser)} was added to ${name} as ${event.role === "manager" ? "an owner" : "a member"}${byActor(event)}`,
  users_added: (event, { name }) => `${countOf(event.users)} users were added to ${name}${byActor(event)}`,
  user_removed: (event, { name }) => `${nameOf(event.budgetUser)} was removed from ${name}${byActor(event)}`,
  users_removed: (event, { name }) => `${countOf(event.users)} users were removed from ${name}${byActor(event)}`,
  reimbursement_requested: ({ forUser, amount, note }) =>
    `${nameOf(forUser)} requested a reimbursement for ${dollars(amount)}${noteClause(note)}`,
  reimbursement_request_withdrawn: reimbursement("deleted"),
  reimbursement_request_approved: reimbursement("approved", ({ approvalNote }) => approvalNote),
  reimbursement_request_denied: reimbursement("denied", ({ denialNote }) => denialNote),
  user_allocation_updated: userAllocationUpdated,
  user_allocations_updated: userAllocationsUpdated,
  role_changed: (event) =>
    `${nameOf(event.budgetUser)} was ${event.role === "manager" ? "promoted to an owner" : "demoted to a member"}${byActor(event)}`,
  roles_changed: (event) => `${countOf(event.updates)} users' roles were updated${byActor(event)}`,
};

/** Says in one sentence what happened. */
export const getMessageFromEvent: Message = (event, budget) =>
  messages[event.eventName ?? ""]?.(event, budget) ?? unknown;
