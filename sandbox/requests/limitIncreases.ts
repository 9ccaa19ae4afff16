/*
 * Handles requests for a higher budget limit: a seeded one, asking, deciding, the lists and the
 * alerts. `isFor` is the single rule of who may decide, and the received list, the resolving
 * mutation, the visibility and the alerts all go through it, so a change there reaches all of
 * them. An approval raises the budget's active period first and marks the request after that.
 * `settle` denies the waiting requests that have lost their ground.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { record } from "../budgets/events";
import { refuseFrozen, withinLimits } from "../budgets/money";
import { asksForHigherLimit, budgetPermissions, roleIn } from "../budgets/rights";
import { daysAgo, now } from "../clock";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import type { Entity, Store } from "../store";

type Request = Entity<"BudgetLimitIncreaseRequest">;

const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

export function history(store: Store) {
  store.entity("BudgetLimitIncreaseRequest", 1, {
    budget: store.entity("Budget", 4),
    requester: store.entity("User", 2),
    amount: 30_000,
    note: "Two more client dinners before the premiere",
    requestedAt: daysAgo(store, 1, 16, 20),
    resolution: "PENDING",
  });
}

/** Administrators decide, and the owners of the groups around the budget. Nobody decides what they asked for. */
function isFor(store: Store, user: Types["User"], { budget, requester }: Types["BudgetLimitIncreaseRequest"]): boolean {
  // Comes before the roles, so that being an administrator helps neither with one's own request
  // nor with a budget of another company.
  if (requester === user || budget?.company !== user.company) return false;
  // A budget without groups around it gives an empty list and so false, which leaves the decision
  // to administrators. Owning the budget itself doesn't count here.
  const ownsGroup = (budget?.lineage ?? []).some((group) => roleIn(store, user, group) === "MANAGER");
  return Boolean(user.companyAdmin) || ownsGroup;
}

/** The increases that somebody is to decide. */
export const increasesFor = (store: Store, user: Types["User"]): Request[] =>
  store
    .all("BudgetLimitIncreaseRequest")
    .filter((request) => request.resolution === "PENDING" && isFor(store, user, request));

/** Why nobody needs to decide on a higher limit any more. */
function obstacleTo(store: Store, { budget, requester }: Request): string | undefined {
  // The order decides which note is kept when several reasons hold: a retired budget without a
  // limit is reported as retired.
  if (budget?.retired) return "The budget was retired.";
  if (budget?.limitless) return "The budget has no limit any more.";
  if (roleIn(store, requester!, budget!) !== "MANAGER") return "No longer an owner of this budget.";
  // Even an owner's request lapses once they no longer have to ask, for there is nothing left to
  // grant.
  return asksForHigherLimit(store, requester!, budget!) ? undefined : "Can set the limit themselves now.";
}

/** Denies what can't be granted any more. */
export function settle(store: Store, resolver: Entity<"User"> | null) {
  for (const request of store.all("BudgetLimitIncreaseRequest")) {
    // False for an answered request, so running this again leaves earlier decisions alone.
    const resolutionNote = request.resolution === "PENDING" && obstacleTo(store, request);
    if (resolutionNote) Object.assign(request, { resolution: "DENIED", resolutionNote, resolver, resolvedAt: now() });
  }
}

export const fields: Fields = {
  User: {
    // Those waiting longest come first, with the id to settle ties. Anybody else's list comes back
    // empty rather than as an error.
    receivedBudgetLimitIncreaseRequests: (user, page, { store, user: caller }) =>
      connection(user === caller ? increasesFor(store, caller) : [], page, ({ requestedAt, id }) => [requestedAt!, id]),
    sentBudgetLimitIncreaseRequests(user, page, { store, user: caller }) {
      const own = store.all("BudgetLimitIncreaseRequest").filter(({ requester }) => requester === caller);
      // The negated time puts the newest first, the reverse of the received list.
      return connection(user === caller ? own : [], page, ({ requestedAt, id }) => [-requestedAt!, id]);
    },
  },
  Mutation: {
    createBudgetLimitIncreaseRequest(_, { input }, context) {
      const { store, user } = context;
      const { amount, note, budgetId, requesterId = user.id } = input;
      refuseFrozen(user);
      const budget = store.find("Budget", budgetId);
      const isAllowed = budgetPermissions(budget, context).createLimitIncreaseRequest;
      if (requesterId !== user.id || budget.company !== user.company || !isAllowed) refuse();
      if (amount <= 0 || !note) refuse("Validation Error: an amount and a reason are needed");
      // `as const` keeps the literal type; as a plain string the resolution wouldn't fit the
      // field's fixed set of values.
      const request = { budget, requester: user, amount, note, requestedAt: now(), resolution: "PENDING" as const };
      store.add("BudgetLimitIncreaseRequest", request);
      return { user };
    },

    resolveBudgetLimitIncreaseRequest(_, { input: { id, resolution, resolutionNote } }, { store, user }) {
      refuseFrozen(user);
      const request = store.find("BudgetLimitIncreaseRequest", id);
      // `isFor` doesn't look at the resolution, so somebody who may decide gets past this for an
      // answered request and is told so by the next check.
      if (!isFor(store, user, request)) refuse();
      if (request.resolution !== "PENDING" || resolution === "PENDING") refuse("This request was decided already");
      const budget = request.budget as Entity<"Budget">;
      const period = budget.activeBudgetPeriod!;
      // A missing amount counts as 0: with 30,000 asked for, a goal of 100,000 becomes 130,000 and
      // an absent one 30,000.
      const raised = (amount: number | null | undefined) => (amount ?? 0) + request.amount!;
      if (resolution === "APPROVED") {
        // If the groups around the budget can't cover the increase, this throws before the event
        // is recorded and the request marked, so the request stays pending.
        withinLimits(store, budget, () =>
          Object.assign(period, { goal: raised(period.goal), limit: raised(period.limit) }),
        );
        // Has to be read after the change: `period` was altered in place, so these are the raised
        // values.
        const told = { updatedFields: ["soft_goal", "hard_limit"], softGoal: period.goal, hardLimit: period.limit };
        record(store, "BudgetUpdated", { budget, by: user }, told);
      }
      Object.assign(request, { resolution, resolutionNote, resolver: user, resolvedAt: now() });
      return { budgetLimitIncreaseRequest: request };
    },
  },
};

export const visible: Feature["visible"] = {
  // The resolution plays no part, so those who may decide still see a request after it was
  // answered.
  BudgetLimitIncreaseRequest: (request, { store, user }) => request.requester === user || isFor(store, user, request),
};

/** Those who decide hear of a request, and whoever asked hears that the limit is higher. */
export const derived: Feature["derived"] = {
  Alert: (store) =>
    store.all("BudgetLimitIncreaseRequest").flatMap((request) => {
      const { id, amount, budget, requester, requestedAt, resolution, resolver, resolvedAt } = request;
      const info = { id, amount, budget_name: budget?.name };
      const isAnswered = resolution !== "PENDING";
      // Goes through the people of the whole store and lets `isFor` pick, as administrators and
      // group owners aren't kept in one list. The alerts remain after the answer, with
      // `isAnswered` set.
      const asked = store
        .all("User")
        .filter((user) => user.state !== "inactive" && isFor(store, user, request))
        .map((user) =>
          alertOf("BUDGET_LIMIT_INCREASE_REQUESTED", request, {
            user,
            at: requestedAt,
            info,
            initiator: requester,
            isAnswered,
          }),
        );
      // A denial brings the requester no alert of its own; only the alerts of those who were asked
      // remain.
      if (resolution !== "APPROVED") return asked;
      const news = { user: requester, at: resolvedAt, info, initiator: resolver };
      return [...asked, alertOf("BUDGET_LIMIT_INCREASE_REQUEST_APPROVED", request, news)];
    }),
};
