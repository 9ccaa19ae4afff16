import { GraphQLError } from "graphql";
import type { Types, UnretireBudgetInput } from "~/generated/api";
import { isVendorCard } from "../cards/cards";
import { retireCard } from "../cards/use";
import { now } from "../clock";
import type { Context, Fields } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { allocationsIn, balanceOf, withInner } from "./amounts";
import { record } from "./events";
import { limitFor, refuseFrozen, setFunds, withinLimits } from "./money";
import { budgetPermissions } from "./rights";

type Budget = Entity<"Budget">;

/** Stops what spends from a budget: vendor cards wait for its return, member cards are gone. */
function stopCards(store: Store, budget: Budget) {
  for (const card of store
    .all("Card")
    .filter((one) => one.budget === budget && !one.deleted && one.type !== "PHYSICAL")) {
    if (!isVendorCard(card)) retireCard(store, card);
    else if (!card.frozen) Object.assign(card, { frozen: true, frozenReason: "FROZEN_BY_BUDGET_RETIRE" });
  }
}

/** The budget or group with which each was retired: itself, or one around it. With that it comes back. */
const retiredWith = perSandbox(() => new WeakMap<Budget, Budget>());

/** Retires a budget with all that lies inside it. Nobody does so when its day has come. */
export function retire(store: Store, budget: Budget, by: Types["User"] | null): void {
  for (const retired of withInner(store, budget).filter((one) => !one.retired)) {
    retired.retired = true;
    retiredWith(store).set(retired, budget);
    stopCards(store, retired);
    record(store, "BudgetDeleted", { budget: retired, by });
  }
}

/** Leaves a member without money. They get none in later periods either: it would come by itself. */
function withhold(store: Store, allocation: Entity<"UserAllocation">) {
  if (balanceOf(store, allocation) > 0) allocation.limit = limitFor(store, allocation, 0);
  setFunds(store, allocation, { recurringAmount: 0, funderAmount: 0 });
}

/** Brings a budget back: its members spend again, and its vendor cards pay again, where that is wanted. */
function unretire(store: Store, budget: Budget, { restoreFunds, unfreezeCards }: UnretireBudgetInput) {
  withinLimits(store, budget, () => {
    const members = allocationsIn(store, budget.activeBudgetPeriod).filter(({ isVendorCard }) => !isVendorCard);
    for (const part of members) if (!restoreFunds) withhold(store, part);
    budget.retired = false;
  });
  // Its last day would end it again at once.
  if ((budget.expiresAt ?? 0) < now()) budget.expiresAt = null;
  for (const card of store.all("Card")) {
    const waits = card.budget === budget && card.frozenReason === "FROZEN_BY_BUDGET_RETIRE";
    if (waits && unfreezeCards) Object.assign(card, { frozen: false, frozenReason: null });
  }
}

/** The budget, if somebody may do this to it. */
function budgetToChange({ store, user, ...context }: Context, id: string, right: "delete" | "unretire"): Budget {
  refuseFrozen(user);
  const budget = store.find("Budget", id);
  if (budget.company !== user.company || !budgetPermissions(budget, { store, user, ...context })[right]) {
    throw new GraphQLError("not_authorized");
  }
  return budget;
}

export const fields: Fields = {
  Mutation: {
    deleteBudget(_, { input }, context) {
      const { store, user } = context;
      const budget = budgetToChange(context, input.id, "delete");
      retire(store, budget, user);
      return { id: budget.id, company: user.company };
    },

    unretireBudget(_, { input }, context) {
      const { store, user } = context;
      const budget = budgetToChange(context, input.id, "unretire");
      if (budget.lineage?.some(({ retired }) => retired)) throw new GraphQLError("The group around it is retired");
      const together = (one: Budget) => one === budget || (one.retired && retiredWith(store).get(one) === budget);
      for (const returned of withInner(store, budget).filter(together)) {
        unretire(store, returned, input);
        record(store, "BudgetUnretired", { budget: returned, by: user });
      }
      return { budget };
    },
  },
};
