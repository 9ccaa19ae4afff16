/*
 * Turns a budget event into what a history entry shows: title, message, date and, where the event
 * touches several people or settings, lines about them. Titles and the values in some of those
 * lines are looked up by event name in two tables, while the message comes from
 * getMessageFromEvent. The lines are built only when updates, users or updatedFields holds more
 * than one entry; otherwise bulkList is empty.
 */
import { timeText } from "~/app/core/formatting";
import { getMessageFromEvent } from "./eventMessages";
import {
  type BudgetEvent,
  dollars,
  type EventsBudget,
  nameOf,
  receiverOf,
  settingTexts,
  type Update,
} from "./eventTexts";

/**
 * A function where the words depend on the event's fields.
 */
type Title = string | ((event: BudgetEvent) => string);

const titles: { [eventName: string]: Title } = {
  allocation_requested: "Funds requested",
  allocation_request_withdrawn: "Funds request deleted",
  // Anything but "APPROVED" reads as denied, a missing resolution included.
  allocation_request_resolved: ({ resolution }) => `Funds request ${resolution === "APPROVED" ? "approved" : "denied"}`,
  card_added: (event) => (event.new ? "Card added" : "Card moved"),
  card_removed: ({ deleted }) => (deleted ? "Card deleted" : "Card removed"),
  budget_created: "Budget created",
  budget_deleted: "Budget deleted",
  budget_unretired: "Budget un-retired",
  // Two changed fields give "settings"; one, none or a missing list gives "setting".
  budget_updated: ({ updatedFields }) =>
    (updatedFields?.length ?? 0) > 1 ? "Budget settings edited" : "Budget setting edited",
  funds_sent_to_user: "Funds sent",
  funds_sent_to_users: "Funds sent",
  period_reallocation: "Funds auto-updated",
  bulk_period_reallocation: "Funds auto-updated",
  user_added: "Member added",
  users_added: "Members added",
  user_removed: "Member removed",
  users_removed: "Members removed",
  reimbursement_requested: "Reimbursement requested",
  reimbursement_request_withdrawn: "Reimbursement request deleted",
  reimbursement_request_approved: "Reimbursement request approved",
  reimbursement_request_denied: "Reimbursement request denied",
  user_allocation_updated: "Funds updated",
  user_allocations_updated: "Funds updated",
  role_changed: "Ownership edited",
  roles_changed: "Ownership edited",
};

export function getTitleFromEvent(event: BudgetEvent): string {
  // A new kind of event shows "Unknown event" until it gets an entry in titles.
  const title = titles[event.eventName ?? ""] ?? "Unknown event";
  return typeof title === "string" ? title : title(event);
}

/**
 * Anything but "manager" counts as a member, null and undefined too.
 */
const roleText = (role: string | null | undefined) => (role === "manager" ? "owner" : "member");

/** What an event about several people says of each. */
const updateValues: { [eventName: string]: (update: Update) => string } = {
  funds_sent_to_users: ({ resultingBalance }) => dollars(resultingBalance),
  bulk_period_reallocation: ({ balance }) => dollars(balance),
  user_allocations_updated: ({ amount }) => dollars(amount),
  roles_changed: ({ role }) => roleText(role),
};

/** What there is to tell of each person or setting. */
function linesOf(event: BudgetEvent, { name: budgetName }: EventsBudget): string[] {
  const { eventName, updatedFields, updates, users } = event;
  if (eventName === "budget_updated") {
    return (updatedFields ?? []).flatMap((field) => {
      // A field without an entry in settingTexts gets no line, so the list can be shorter than
      // updatedFields.
      const setting = settingTexts[field];
      return setting ? `${setting[0]} - ${setting[1](event, budgetName)}` : [];
    });
  }
  const tell = updateValues[eventName ?? ""];
  if (tell) {
    // receiverOf steps in when nameOf gives an empty text or nothing.
    return (updates ?? []).map((update) => `${nameOf(update.budgetUser) || receiverOf(update)} - ${tell(update)}`);
  }
  // An entry without a role falls back to priorRole: role null with priorRole "manager" reads
  // "owner".
  return (users ?? []).map(
    ({ budgetUser, role, priorRole }) => `${nameOf(budgetUser)} - ${roleText(role ?? priorRole)}`,
  );
}

/** An entry of a budget's history. */
export const getEventLogInfo = (event: BudgetEvent, budget: EventsBudget) => ({
  title: getTitleFromEvent(event),
  message: getMessageFromEvent(event, budget),
  date: timeText(event.actionAt, "MMM DD, YYYY | h:mma"),
  /** Of one alone the message has told already. */
  bulkList: [event.updates, event.users, event.updatedFields].some((list) => (list?.length ?? 0) > 1)
    ? linesOf(event, budget)
    : [],
});
