/*
 * Decides whether the spender of an incomplete purchase can be reminded of it, and sends such
 * reminders as alerts. The mutation lists the named purchases, keeps those that nudgeDetails lets
 * through and groups them by spender. Each spender gets one alert, and a count per user and day,
 * which nudgeDetails reads on later calls, stops further ones.
 */
import { GraphQLError } from "graphql";
import type { TransactionFilters, Types } from "~/generated/api";
import { dayText, now } from "../clock";
import { permittedActions } from "../company/permissions";
import type { Context, Fields } from "../features";
import { groupBy } from "../groupBy";
import { perSandbox, type Store } from "../store";
import { isComplete } from "./completeness";
import { listed } from "./lists";
import { mayChange } from "./seen";

type Transaction = Types["Transaction"];

const remindersADay = 2;

/** How many reminders somebody has had on a day. */
const sentOf = perSandbox(() => new Map<string, number>());

/**
 * The day is part of the key, so a new day starts at zero without anything being reset.
 */
const keyOf = (user: Types["User"] | null | undefined) => `${user?.id} ${dayText(new Date())}`;

const hasHadEnough = (store: Store, { user }: Transaction) => (sentOf(store).get(keyOf(user)) ?? 0) >= remindersADay;

/** Whether a purchase's spender can be reminded of what it lacks. Nobody reminds themselves. */
export function nudgeDetails(transaction: Transaction, context: Context): Types["NudgeDetails"] {
  const { store, user } = context;
  const { type, isLocked, syncStatus } = transaction;
  const isMissed = type === "CLEAR" && !isLocked && syncStatus !== "SYNCED" && !isComplete(store, transaction);
  if (!isMissed || transaction.user === user || !mayChange(context, transaction))
    return { isNudgeable: false, notNudgeableReason: "status" };
  if (hasHadEnough(store, transaction)) return { isNudgeable: false, notNudgeableReason: "limit" };
  return { isNudgeable: true, notNudgeableReason: null };
}

/** Those of the named purchases whose spenders can be reminded. */
export const nudgeable = (context: Context, filters: TransactionFilters) =>
  listed(context, filters).filter((transaction) => nudgeDetails(transaction, context).isNudgeable);

export const fields: Fields = {
  Mutation: {
    bulkTransactionNudge(_, { input: { filters, message } }, context) {
      if (!permittedActions(context.user).bulkTransactionNudge) throw new GraphQLError("not_authorized");
      if (!message?.trim()) throw new GraphQLError("Validation Error: the message is empty");
      // Without named ids nobody is reminded, even if other filters are given.
      const reminded = groupBy(filters.transactionIds ? nudgeable(context, filters) : [], ({ user }) => user);
      const sent = sentOf(context.store);
      for (const [user, purchases] of reminded) {
        // One call counts once per spender: three purchases of the same person raise the count by
        // 1, not by 3.
        sent.set(keyOf(user), (sent.get(keyOf(user)) ?? 0) + 1);
        // With several purchases transaction_id is undefined, and JSON.stringify leaves the key
        // out, so the alert names a purchase only when there is just one.
        const [only, ...others] = purchases.map(({ id }) => id);
        context.store.add("Alert", {
          type: "NUDGE_TRANSACTION",
          user,
          initiator: context.user,
          insertedAt: now(),
          info: JSON.stringify({ message, transaction_id: others.length ? undefined : only }),
        });
      }
      return { success: reminded.size > 0 };
    },
  },
};
