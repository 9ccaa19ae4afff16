import type { TransactionFilters, Types } from "~/generated/api";
import { transactionsIn } from "../budgets/amounts";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Fields } from "../features";
import type { Entity } from "../store";
import { isComplete, receiptStatusOf, reviewStatusOf } from "./details";

type Transaction = Entity<"Transaction">;

const holds = <T>(list: readonly T[] | null | undefined, value: T | null | undefined) =>
  !list?.length || (value != null && list.includes(value));

const idOf = (entity: Types["User"] | Types["Budget"] | Types["Card"] | null | undefined) => entity?.id;

function matches(transaction: Transaction, filters: TransactionFilters, user: Types["User"]): boolean {
  const { search, amountMin, amountMax, dateStart, dateEnd, isLocked, hasAllRequiredFieldsCompleted } = filters;
  const { cleanedMerchantName, merchantName, user: spender } = transaction;
  const amount = transaction.amount ?? 0;
  const occurredAt = transaction.occurredAt ?? 0;
  const words = (search ?? "").trim().toLowerCase();
  return (
    `${cleanedMerchantName} ${merchantName} ${spender?.displayName}`.toLowerCase().includes(words) &&
    (!filters.excludeUsers?.includes("mine") || spender === user) &&
    amount >= (amountMin ?? -Infinity) &&
    amount <= (amountMax ?? Infinity) &&
    occurredAt >= (dateStart ?? 0) &&
    occurredAt <= (dateEnd ?? Infinity) &&
    (isLocked ?? Boolean(transaction.isLocked)) === Boolean(transaction.isLocked) &&
    (hasAllRequiredFieldsCompleted ?? isComplete(transaction)) === isComplete(transaction) &&
    holds(filters.types, transaction.type) &&
    holds(filters.reviewStatuses, reviewStatusOf(transaction)) &&
    holds(filters.receiptStatuses, receiptStatusOf(transaction)) &&
    holds(filters.budgetId, idOf(transaction.budget)) &&
    holds(filters.userId, idOf(spender)) &&
    holds(filters.cardId, idOf(transaction.card)) &&
    holds(filters.cleanedMerchantName, cleanedMerchantName)
  );
}

/** What the caller may see of the transactions that belong here and pass the filters, the newest first. */
function listed(context: Context, belongs: (transaction: Transaction) => boolean, filters: TransactionFilters) {
  const canSee = visibilityFor(context);
  return context.store
    .all("Transaction")
    .filter((transaction) => belongs(transaction) && canSee(transaction) && matches(transaction, filters, context.user))
    .sort((one, other) => (other.occurredAt ?? 0) - (one.occurredAt ?? 0));
}

export const fields: Fields = {
  Company: {
    transactions: (company, { filters, excludeUsers, ...page }, context) =>
      connection(
        listed(context, (transaction) => transaction.company === company, { excludeUsers, ...filters }),
        page,
      ),
  },
  Card: {
    transactions: (card, { search, dateStart, dateEnd, ...page }, context) =>
      connection(
        listed(context, (transaction) => transaction.card === card, { search, dateStart, dateEnd }),
        page,
      ),
  },
  Budget: {
    transactions: (budget, { search, userId, reconciled, ...page }, context) =>
      connection(
        listed(context, (transaction) => transaction.budget === budget, {
          search,
          userId: userId ? [userId] : null,
          types: reconciled ? ["CLEAR"] : null,
        }),
        page,
      ),
  },
  BudgetPeriod: {
    transactions(period, { search, userId, dateStart, dateEnd, ...page }, context) {
      const bought = new Set<unknown>(transactionsIn(context.store, period));
      const filters = { search, userId: userId ? [userId] : null, dateStart, dateEnd };
      return connection(
        listed(context, (transaction) => bought.has(transaction), filters),
        page,
      );
    },
  },
};
