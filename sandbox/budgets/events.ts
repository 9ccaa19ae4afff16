/*
 * Writes events into a budget's history and reads them back page by page. Storing an event also
 * notes, in a map outside the event, which budget it belongs to and which people or card it
 * concerns. The events resolver goes from a budget to its events through that same map, then
 * narrows them by person, card, name and time. A user without viewHistory gets only the events
 * about themselves, and from a list of updates only their own entries.
 */
import type { Types } from "~/generated/api";
import { now } from "../clock";
import { connection } from "../connection";
import type { Fields } from "../features";
import { groupBy } from "../groupBy";
import { type Entity, type EntityType, perSandbox, type Store } from "../store";
import { allocationsIn } from "./amounts";
import { budgetPermissions } from "./rights";

/** Each kind of event with the name that it bears. */
const eventNames = {
  AllocationRequested: "allocation_requested",
  AllocationRequestResolved: "allocation_request_resolved",
  AllocationRequestWithdrawn: "allocation_request_withdrawn",
  BudgetCardAdded: "card_added",
  BudgetCardRemoved: "card_removed",
  BudgetCreated: "budget_created",
  BudgetDeleted: "budget_deleted",
  BudgetUnretired: "budget_unretired",
  BudgetUpdated: "budget_updated",
  FundsSentToUser: "funds_sent_to_user",
  FundsSentToUsers: "funds_sent_to_users",
  BudgetUserAdded: "user_added",
  BudgetUserRemoved: "user_removed",
  BudgetUsersAdded: "users_added",
  BudgetUsersRemoved: "users_removed",
  BudgetUserRoleChange: "role_changed",
  BudgetUserRolesChange: "roles_changed",
  PeriodReallocation: "period_reallocation",
  BulkPeriodReallocation: "bulk_period_reallocation",
  ReimbursementRequested: "reimbursement_requested",
  ReimbursementRequestApproved: "reimbursement_request_approved",
  ReimbursementRequestDenied: "reimbursement_request_denied",
  ReimbursementRequestWithdrawn: "reimbursement_request_withdrawn",
  UserAllocationUpdated: "user_allocation_updated",
  UserAllocationsUpdated: "user_allocations_updated",
} satisfies { [type in EntityType]?: string };

type EventType = keyof typeof eventNames;
type MaybeUser = Types["User"] | null | undefined;

/**
 * Kept beside the event and not among its fields. Entries of about may be null or undefined, as
 * when an allocation has no card, so readers must allow for that.
 */
type Concern = {
  budget: Types["Budget"];
  /** The people and the card whom it concerns. */
  about?: unknown[];
};

/**
 * The event object itself is the key, so only the very object that store.add returned finds its
 * concern. A spread copy, such as ownPart makes, is not found.
 */
const concernOf = perSandbox(() => new WeakMap<object, Concern>());

/**
 * A null by means that no person did it, as when a period begins.
 */
type Deed = Concern & { by: MaybeUser; at?: number };

/** How events name a field. */
export const snakeCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

/** Writes into a budget's history what somebody did. */
export function record<T extends EventType>(
  store: Store,
  type: T,
  { budget, by, at = now(), about = [] }: Deed,
  fields: Types[T] = {},
) {
  // The given fields are spread first, so the name, time and user set after them win over the same
  // keys in fields.
  const event = store.add(type, {
    ...fields,
    eventName: eventNames[type],
    entityType: "budget",
    actionAt: at,
    user: by,
  } as Types[T]);
  concernOf(store).set(event, { budget, about });
}

/** Writes down that a new period has given everybody their amount. */
export function recordBeginning(store: Store, period: Types["BudgetPeriod"]) {
  const { budget, startDate, displayStartDate: periodStartDate, displayEndDate: periodEndDate } = period;
  // An allocation whose recurring amount is 0 or not set is left out. One with 20_000 gives an
  // update with balance 20_000 and priorBalance 0.
  const updates = allocationsIn(store, period).flatMap(({ recurringAmount: balance, isVendorCard, user, card }) =>
    balance ? { balance, priorBalance: 0, forSubscriptionCard: isVendorCard, allocationUser: user, card } : [],
  );
  if (!updates.length) return;
  const about = updates.flatMap(({ allocationUser, card }) => [allocationUser, card]);
  // Dated to the start of the period, which need not be the moment of writing.
  const deed = { budget: budget!, by: null, at: startDate!, about };
  record(store, "BulkPeriodReallocation", deed, { periodStartDate, periodEndDate, updates });
}

/**
 * Goes through the types listed in eventNames, so an event type must stand there to show up in a
 * history.
 */
const eventsByBudget = (store: Store) =>
  groupBy(
    (Object.keys(eventNames) as EventType[]).flatMap((type): Entity<EventType>[] => store.all(type)),
    (event) => concernOf(store).get(event)?.budget,
  );

/** What an event about several people tells one of them: nothing of what the others got. */
function ownPart(event: Entity<EventType>, user: Types["User"]) {
  // The user may stand under user or allocationUser, depending on the event, so all values of an
  // update are compared. The stored event stays as it is; the narrowed list goes into a copy.
  const { updates } = event as Types["UserAllocationsUpdated"];
  return updates ? { ...event, updates: updates.filter((update) => Object.values(update).includes(user)) } : event;
}

export const fields: Fields = {
  Budget: {
    events(budget, { userId, cardId, filters, ...page }, context) {
      const { store, user } = context;
      // Ids that were not given drop out. An empty list lets every event through below, and when
      // both ids are given an event must concern both.
      const concerned = [userId, cardId].filter(Boolean);
      const { viewHistory } = budgetPermissions(budget, context);
      // Joined to the ids asked for: without viewHistory, asking about somebody else finds only
      // events that concern them and the user together.
      const own = viewHistory ? [] : [user.id];
      const { eventNames: names, startTime, endTime } = filters ?? {};
      // The filter must run before ownPart, because it looks up concerns by the stored event
      // object. Sorting goes by negated numbers: an id that decodes to a type and 12 gives -12 and
      // comes before -11.
      const found = (store.reckon(eventsByBudget).get(budget) ?? [])
        .filter((event) => {
          const about = concernOf(store).get(event)?.about ?? [];
          // Both ends of the time range are included, and a missing end leaves that side open. An
          // empty list of names filters nothing.
          return (
            [...concerned, ...own].every((id) => about.some((one) => (one as { id?: string } | null)?.id === id)) &&
            (!names?.length || names.includes(event.eventName!)) &&
            event.actionAt! >= (startTime ?? 0) &&
            event.actionAt! <= (endTime ?? Infinity)
          );
        })
        .map((event) => (viewHistory ? event : ownPart(event, user)));
      // Of what happened in one second, what was written down last comes first.
      return connection(found, page, ({ actionAt, id }) => [-actionAt!, -Number(atob(id).split(":")[1])]);
    },
  },
};
