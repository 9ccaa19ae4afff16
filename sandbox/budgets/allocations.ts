/*
 * Works out who holds what part of a budget in which period, and answers the fields that show it.
 * A holder has a record of their own for each period; addAllocations writes them together, and a
 * key of budget and holder ties them into a series again. Fields such as a budget's
 * userAllocations look records up by period, drop those that the viewer may not read and leave
 * order and paging to connection. No balance is stored here: what is left is reckoned from limits
 * and deeds by balanceOf, amountsOf and creditLeft.
 */
import type { Types } from "~/generated/api";
import { spentBy } from "../books/books";
import { creditLeft } from "../company/programs";
import { visibilityFor } from "../company/visibility";
import { connection, nodesOf } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { groupBy } from "../groupBy";
import { pictureOf } from "../people/pictures";
import type { Entity, Store } from "../store";
import { activeAllocations, allocationsIn, amountsOf, balanceOf } from "./amounts";
import { openPeriodsOf } from "./periods";

type Allocation = Entity<"UserAllocation">;
type MaybeBudget = Types["Budget"] | null | undefined;

/** A vendor card has funds of its own; all other cards spend what their holder has. */
const entityOf = ({ isVendorCard, card, user }: Types["UserAllocation"]) => (isVendorCard ? card : user)?.id;

/**
 * The period is left out of the key on purpose, so that the records of one holder in successive
 * periods fall together. A vendor card goes by its own id, which keeps it apart from what its user
 * has in the same budget.
 */
const seriesOf = (allocation: Types["UserAllocation"]) => `${allocation.budget?.id} ${entityOf(allocation)}`;

const bySeries = (store: Store) => groupBy(store.all("UserAllocation"), seriesOf);

/** What the same member or vendor card has in each period of the budget, the oldest first. */
export const seriesWith = (store: Store, allocation: Types["UserAllocation"]): Allocation[] =>
  (store.reckon(bySeries).get(seriesOf(allocation)) ?? []).sort(
    (one, other) => one.budgetPeriod!.startDate! - other.budgetPeriod!.startDate!,
  );

/** Gives a member or a vendor card their part of each of these periods, else of the current one and the next. */
export function addAllocations(
  store: Store,
  budget: Entity<"Budget">,
  { limit = 0, recurringAmount = 0, funderAmount = 0, ...holder }: Types["UserAllocation"],
  periods = openPeriodsOf(store, budget),
): Allocation {
  // With a limit of 500 and a recurringAmount of 300, the current period gets 500 and a future one
  // 300; with a recurringAmount of 0 and a funderAmount of 200, the future one gets 200. The
  // holder is spread first, so budget, period and isOwner are set here whatever was passed in.
  const allocations = periods.map((budgetPeriod) =>
    store.add("UserAllocation", {
      ...holder,
      budget,
      budgetPeriod,
      isOwner: holder.budgetRole === "MANAGER",
      limit: budgetPeriod.activationState === "budget_activation_future" ? recurringAmount || funderAmount : limit,
      recurringAmount,
      funderAmount,
    }),
  );
  // Periods that a caller passes have to include the active one, or there is nothing to return.
  return allocations.find(({ budgetPeriod }) => budgetPeriod === budget.activeBudgetPeriod)!;
}

/** What a person has of a budget now. */
export const activeAllocation = (store: Store, budget: MaybeBudget, user: unknown): Allocation | undefined =>
  allocationsIn(store, budget?.activeBudgetPeriod).find(
    (allocation) => allocation.user === user && !allocation.isVendorCard && !allocation.retired,
  );

/** Whether its holder can pay from it: a group only gives money to the budgets in it. */
export const isSpendable = ({ retired, budget }: Types["UserAllocation"]): boolean =>
  !retired && !budget?.retired && !budget?.isBudgetGroup;

/** What people have of their budgets now, without their vendor cards. */
export const activeAllocationsOf = (store: Store, user: unknown): Allocation[] =>
  store.reckon(activeAllocations).filter((allocation) => allocation.user === user && !allocation.isVendorCard);

/**
 * The id comes second so that two holders of the same name still differ in rank.
 */
const byName = (allocation: Types["UserAllocation"]) => [nameOf(allocation) ?? "", allocation.id!];

const nameOf = ({ isVendorCard, card, user }: Types["UserAllocation"]) =>
  isVendorCard ? card?.name : user?.displayName;

/**
 * An empty or missing search finds everything, since every text includes the empty one. The search
 * alone is trimmed: " stu" finds "Studio".
 */
export const isFound = (name: string | null | undefined, search: string | null | undefined): boolean =>
  (name ?? "").toLowerCase().includes((search ?? "").trim().toLowerCase());

/** What can be spent from an allocation now, be it its own or the budget's. */
export function availableFunds(store: Store, allocation: Types["UserAllocation"]): number {
  const { budget, budgetPeriod, retired, shareBudgetFunds } = allocation;
  // This has to come first, as a retired allocation may still have a limit that it hasn't spent.
  if (retired || budget?.retired) return 0;
  if (!shareBudgetFunds) return balanceOf(store, allocation);
  // For a limitless budget amountsOf gives 0 as what is available, so the company's credit is the
  // bound instead.
  return budget?.limitless ? creditLeft(store, budget.company) : amountsOf(store, budgetPeriod).availableLimitAmount;
}

/** What somebody has is shown to those alone who may read it by its id. */
const ifSeen = (allocation: Types["UserAllocation"] | null | undefined, context: Context) =>
  allocation && visibilityFor(context)(allocation) ? allocation : null;

export const fields: Fields = {
  Transaction: {
    userAllocation: ({ userAllocation }, _, context) => ifSeen(userAllocation, context),
  },
  UserAllocation: {
    entityId: entityOf,
    displayName: nameOf,
    // A vendor card has no picture, even where it has a user who does.
    avatarUrl: ({ isVendorCard, user }, _, context) => (isVendorCard ? null : pictureOf(user, context)),
    type: ({ budget }) => budget?.type,
    totalSpendForPeriod: (allocation, _, { store }) => spentBy(store, allocation),
    balance: (allocation, _, { store }) => balanceOf(store, allocation),
    availableFunds: (allocation, _, { store }) => availableFunds(store, allocation),
    // The nearest period comes first: in a series of January, February and March, March gets
    // February, then January. The slice is a copy, so reversing it leaves the series in order.
    precedingBudgetPeriodAllocations(allocation, page, { store }) {
      const series = seriesWith(store, allocation);
      return connection(series.slice(0, series.indexOf(allocation as Allocation)).reverse(), page);
    },
    subsequentBudgetPeriodAllocations(allocation, page, { store }) {
      const series = seriesWith(store, allocation);
      return connection(series.slice(series.indexOf(allocation as Allocation) + 1), page);
    },
  },
  User: {
    activeUserAllocation: ({ activeUserAllocation }, _, context) => ifSeen(activeUserAllocation, context),
    // Without a budgetId the parts of all the user's budgets are listed. Vendor cards are already
    // left out by activeAllocationsOf.
    allocations(user, { budgetId, ...page }, context) {
      const found = activeAllocationsOf(context.store, user)
        .filter(({ retired, budget }) => !retired && (!budgetId || budget?.id === budgetId))
        .filter(visibilityFor(context));
      return connection(found, page, byName);
    },
  },
  Budget: {
    // A userId also keeps the vendor cards that have this user, since only the user is compared.
    // Retired parts stay in the list unless active is set.
    userAllocations(budget, { userId, active, ...page }, context) {
      const found = allocationsIn(context.store, budget.activeBudgetPeriod)
        .filter(({ user, retired }) => (!userId || user?.id === userId) && !(active && retired))
        .filter(visibilityFor(context));
      return connection(found, page, byName);
    },
    myUserAllocations(budget, { active, ...page }, { store, user }) {
      const own = activeAllocationsOf(store, user).filter((allocation) => allocation.budget === budget);
      return connection(
        own.filter(({ retired }) => !(active && retired)),
        page,
      );
    },
    spendLimitsList(budget, { budgetPeriodId, search, spendLimitType }, context) {
      const { store } = context;
      const asked = budgetPeriodId ? store.find("BudgetPeriod", budgetPeriodId) : budget.activeBudgetPeriod;
      // The id of another budget's period counts as no period, and amountsOf then answers with
      // zeros.
      const period = asked?.budget === budget ? asked : null;
      // Encoding turns a colon in the search into %3A, so it can't be taken for a separator, and
      // keeps the text within what btoa accepts: it throws on characters beyond Latin-1.
      const key = [period?.id, search ?? "", spendLimitType ?? ""].map(encodeURIComponent as (part: unknown) => string);
      // BUDGET_CARD keeps vendor cards alone, any other type the members alone, and no type keeps
      // both. The budget is compared as well, because period may be null here.
      const isListed = (allocation: Allocation) =>
        allocation.budget === budget &&
        isFound(nameOf(allocation), search) &&
        (!spendLimitType || Boolean(allocation.isVendorCard) === (spendLimitType === "BUDGET_CARD"));
      return {
        id: btoa(`SpendLimitsList:${key.join(":")}`),
        totalAvailableForBudget: amountsOf(store, period).availableLimitAmount,
        allocations: connection(allocationsIn(store, period).filter(isListed).filter(visibilityFor(context))),
      };
    },
  },
  SpendLimitsList: {
    // The parent already holds a connection without page or order, so its nodes are taken out
    // again and sorted and paged by this field's own arguments.
    allocations: ({ allocations }, page) => connection(nodesOf(allocations), page, byName),
  },
};

/**
 * Holders see their own part, and others need either sight of everything or of the shares in that
 * budget. The lists above and ifSeen ask for this through visibilityFor.
 */
export const visible: Feature["visible"] = {
  UserAllocation: ({ user, budget }, viewer) => viewer.seesAll || user === viewer.user || viewer.seesShares(budget),
};
