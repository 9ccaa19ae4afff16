/*
 * Decides which purchases a caller gets in a list, and in what order. The resolvers for company,
 * user, card, budget and period go through listed, each with filters and, where needed, a
 * condition of its own; connection then orders the result and cuts the page. The approval totals
 * of a period are summed over the same lists, so they too cover only what the caller may see. One
 * date, from dateOf, serves both the order and the date filters.
 */
import type { TransactionFilters, TransactionReviewStatus, Types } from "~/generated/api";
import { countsIn } from "../budgets/amounts";
import { visibilityFor } from "../company/visibility";
import { connection, type Rank } from "../connection";
import type { Context, Fields } from "../features";
import { receiptStatusOf } from "../receipts/status";
import type { Entity } from "../store";
import { isComplete } from "./completeness";
import { reviewRights, reviewStatusOf } from "./review";

type Transaction = Entity<"Transaction">;
/**
 * The condition that ties a purchase to the object whose list is asked for, such as a card; it
 * comes on top of the caller's filters.
 */
type Belongs = (transaction: Transaction) => boolean;

/** The day under which a purchase is shown: when it settled, and until then when it was made. */
export const dateOf = ({ type, clearedAt, occurredAt }: Types["Transaction"]): number =>
  (type === "CLEAR" ? clearedAt : null) ?? occurredAt ?? 0;

/**
 * Ranks ascend, so the negated date puts the newest first. The id breaks ties and gives purchases
 * of the same second a fixed order, on which paging relies.
 */
export const newestFirst = (transaction: Transaction): Rank => [-dateOf(transaction), transaction.id];
const oldestFirst = (transaction: Transaction): Rank => [dateOf(transaction), transaction.id];

/** Each purchase stands in lists once: without its parts, and without the authorization that it settled. */
const isListed: Belongs = ({ parentTransaction, matchedClearTransaction }) =>
  !parentTransaction && !matchedClearTransaction;

/** Nothing, or an empty list, restricts nothing. */
const holds = <T>(list: readonly (T | null)[] | null | undefined, value: T | null | undefined) =>
  !list?.length || (value != null && list.includes(value));

/**
 * Here false is a demand of its own: isLocked false finds what is not locked, while null restricts
 * nothing. The value is a function so that costly checks run only when the filter is set.
 */
const is = (wanted: boolean | null | undefined, value: () => boolean) => wanted == null || wanted === value();

type IsSeen = (rights: ReturnType<typeof reviewRights>) => boolean;

/** Where an approval stands for the caller; no purchase holds these as its state. */
const seenStatuses: { [status in TransactionReviewStatus]?: IsSeen } = {
  NEEDS_MY_APPROVAL: ({ isAwaited }) => isAwaited,
  UPCOMING_APPROVAL: ({ isUpcoming }) => isUpcoming,
  // Awaits somebody, but the caller is neither next nor later in line.
  PENDING_APPROVAL: ({ isAwaited, isUpcoming }) => !isAwaited && !isUpcoming,
};

/** What still lacks something waits for its spender, not for approval. */
function isReviewedAs(status: TransactionReviewStatus, transaction: Transaction, context: Context): boolean {
  const stored = reviewStatusOf(transaction);
  // Applies to the stored AWAITING statuses as well, so asking for AWAITING_ADMIN_APPROVAL does
  // not find a purchase that lacks a required field.
  if (stored?.startsWith("AWAITING") && !isComplete(context.store, transaction)) return false;
  const isSeen = seenStatuses[status];
  // Statuses that do not depend on the caller, such as APPROVED, must equal the stored one.
  if (!isSeen) return stored === status;
  // Rights are worked out only while an approval is awaited; a decided purchase matches none of
  // the caller's statuses.
  return Boolean(stored?.startsWith("AWAITING")) && isSeen(reviewRights(context, transaction));
}

function matches(transaction: Transaction, filters: TransactionFilters, context: Context): boolean {
  const { store, user } = context;
  const { cleanedMerchantName, merchantName, user: spender, budget } = transaction;
  // A missing amount counts as 0, so amountMin 0 lets the purchase through and amountMin 1 does
  // not.
  const amount = transaction.amount ?? 0;
  const date = dateOf(transaction);
  const words = (filters.search ?? "").trim().toLowerCase();
  // Conditions are joined, so each filter narrows the result further. Where a filter is followed
  // by || null, false restricts nothing: managedUsers false does not mean everybody else's
  // purchases. Both ends of the amount and date ranges are included. A budget group matches
  // through the budget's lineage, and a purchase without a budget then drops out.
  return (
    (!filters.transactionIds || filters.transactionIds.includes(transaction.id)) &&
    `${cleanedMerchantName} ${merchantName} ${spender?.displayName}`.toLowerCase().includes(words) &&
    (!filters.excludeUsers?.includes("mine") || spender === user) &&
    is(filters.assistingWith || null, () => Boolean(spender?.assistants?.includes(user))) &&
    is(filters.managedUsers || null, () => spender?.manager === user) &&
    amount >= (filters.amountMin ?? -Infinity) &&
    amount <= (filters.amountMax ?? Infinity) &&
    date >= (filters.dateStart ?? 0) &&
    date <= (filters.dateEnd ?? Infinity) &&
    is(filters.isLocked, () => Boolean(transaction.isLocked)) &&
    is(filters.hasAllRequiredFieldsCompleted, () => isComplete(store, transaction)) &&
    is(filters.isReviewed, () => Boolean(transaction.reviews?.length) || reviewStatusOf(transaction) === "APPROVED") &&
    holds(filters.types, transaction.type) &&
    holds(filters.receiptStatuses, receiptStatusOf(store, transaction)) &&
    holds(filters.syncStatus, transaction.syncStatus ?? "NOT_SYNCED") &&
    holds(filters.budgetId, budget?.id) &&
    (!filters.budgetGroupIds?.length ||
      budget?.lineage?.some(({ id }) => filters.budgetGroupIds?.includes(id!)) === true) &&
    holds(filters.userId, spender?.id) &&
    holds(filters.cardId, transaction.card?.id) &&
    holds(filters.cleanedMerchantName, cleanedMerchantName) &&
    (!filters.reviewStatuses?.length ||
      filters.reviewStatuses.some((status) => isReviewedAs(status, transaction, context)))
  );
}

/** What the caller may see of the transactions that pass the filters. */
export function listed(context: Context, filters: TransactionFilters, belongs: Belongs = () => true): Transaction[] {
  // Made once for the caller and then applied to each purchase.
  const canSee = visibilityFor(context);
  return context.store
    .all("Transaction")
    .filter(
      (transaction) =>
        transaction.company === context.user.company &&
        isListed(transaction) &&
        belongs(transaction) &&
        canSee(transaction) &&
        matches(transaction, filters, context),
    );
}

/**
 * Takes the period first and returns the condition, so that one condition can serve several calls
 * of listed, as in the totals below.
 */
const isPaidIn =
  (period: Types["BudgetPeriod"], { store }: Context): Belongs =>
  ({ userAllocation }) =>
    countsIn(store, userAllocation, period);

/**
 * Drops nulls from a list but keeps a missing list undefined, which the company's resolver needs
 * to tell arguments that were not given.
 */
const defined = <T>(list: readonly (T | null)[] | null | undefined) => list?.flatMap((item) => item ?? []);

export const fields: Fields = {
  Company: {
    transactions(company, { filters, sortDirection, first, after, userId, cardId, types, ...named }, context) {
      const plain = { ...named, userId: defined(userId), cardId: defined(cardId), types: defined(types) };
      // Arguments that were not given are left out. Those in filters are spread over the rest, so
      // they win when both name the same thing.
      const given = Object.fromEntries(Object.entries(plain).filter(([, value]) => value !== undefined));
      // Since listed goes by the caller's company, any other company would show the caller's own
      // purchases without this check.
      const found = company === context.user.company ? listed(context, { ...given, ...filters }) : [];
      return connection(found, { first, after }, sortDirection === "asc" ? oldestFirst : newestFirst);
    },
  },
  User: {
    transactions(user, { search, budgetId, userAllocationId, ...page }, context) {
      // A single budget becomes a list of one; without it, null restricts nothing. The allocation
      // has no filter of its own and is checked in the condition.
      const found = listed(
        context,
        { search, budgetId: budgetId ? [budgetId] : null },
        (transaction) =>
          transaction.user === user && (!userAllocationId || transaction.userAllocation?.id === userAllocationId),
      );
      return connection(found, page, newestFirst);
    },
  },
  Card: {
    transactions: (card, { search, dateStart, dateEnd, ...page }, context) =>
      connection(
        listed(context, { search, dateStart, dateEnd }, (transaction) => transaction.card === card),
        page,
        newestFirst,
      ),
  },
  Budget: {
    // Only reconciled true narrows the list, to settled purchases; false and nothing given both
    // leave all types in.
    transactions: (budget, { search, userId, reconciled, ...page }, context) =>
      connection(
        listed(
          context,
          { search, userId: userId ? [userId] : null, types: reconciled ? ["CLEAR"] : null },
          (transaction) => transaction.budget === budget,
        ),
        page,
        newestFirst,
      ),
  },
  BudgetPeriod: {
    transactions: (period, { search, userId, dateStart, dateEnd, ...page }, context) =>
      connection(
        listed(context, { search, userId: userId ? [userId] : null, dateStart, dateEnd }, isPaidIn(period, context)),
        page,
        newestFirst,
      ),
    transactionApprovalTotals(period, _, context) {
      const belongs = isPaidIn(period, context);
      // Refunds have negative amounts and lower a total: 5,000 and -1,200 give 3,800. A purchase
      // that fits several of the statuses given is still counted once, because the filter asks
      // whether some status fits.
      const total = (filters: TransactionFilters) =>
        listed(context, filters, belongs).reduce((sum, { amount }) => sum + (amount ?? 0), 0);
      return {
        needsApproval: total({
          reviewStatuses: ["AWAITING_BUDGET_OWNER_APPROVAL", "AWAITING_ADMIN_APPROVAL", "PENDING_APPROVAL"],
        }),
        incomplete: total({ hasAllRequiredFieldsCompleted: false, types: ["CLEAR"] }),
        pending: total({ types: ["AUTHORIZATION"] }),
        approved: total({ reviewStatuses: ["APPROVED"] }),
        denied: total({ reviewStatuses: ["DENIED"] }),
      };
    },
  },
};
