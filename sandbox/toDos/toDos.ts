import type { Types } from "~/generated/api";
import { usersOfLogin } from "../company/actingUser";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { statusTagOf } from "../transactions/details";

type ToDo = Types["ToDo"];

/** What waits for whom beside purchases, by the number of their user record. */
const waiting: { [user: number]: ToDo[] } = {
  1: [
    { type: "FUNDS_REQUEST", count: 1 },
    { type: "PAYMENT_DUE", count: 1 },
  ],
  11: [{ type: "REIMBURSEMENT_REQUEST", count: 5 }],
};

export function seed(store: Store) {
  for (const [user, toDo] of Object.entries(waiting)) store.entity("User", Number(user), { toDo });
}

/** Purchases that wait for somebody to complete or to approve them. */
const waitingPurchases: [type: ToDo["type"], statusTag: Types["Transaction"]["statusTag"]][] = [
  ["INCOMPLETE_TRANSACTION", "PTR_CURRENT_USER_INCOMPLETE_STATUS"],
  ["POST_TRANSACTION_REVIEW", "PTR_CURRENT_USER_APPROVAL_STATUS"],
];

function toDosOf(user: Entity<"User">, context: Context): ToDo[] {
  const tags = context.store
    .all("Transaction")
    .filter(({ company }) => company === user.company)
    .map((transaction) => statusTagOf(transaction, { ...context, user }));
  const ofPurchases = waitingPurchases.map(([type, statusTag]) => ({
    type,
    count: tags.filter((tag) => tag === statusTag).length,
  }));
  const others = (user.toDo ?? []).filter((toDo) => toDo !== null);
  return [...ofPurchases.filter(({ count }) => count > 0), ...others];
}

const countOf = (user: Entity<"User">, context: Context) =>
  toDosOf(user, context).reduce((sum, { count }) => sum + (count ?? 0), 0);

export const fields: Fields = {
  User: {
    toDo: (user, { types }, context) =>
      toDosOf(user as Entity<"User">, context)
        .filter(({ type }) => !types || types.includes(type ?? null))
        .map((toDo) => ({ ...toDo, companyId: user.company?.id })),
    unhandledAlertsCount: (user, _, context) => countOf(user as Entity<"User">, context),
  },
  AuthenticatedUser: {
    unhandledAlertsCount: (_, __, context) =>
      usersOfLogin(context.store, context.login).reduce((sum, user) => sum + countOf(user, context), 0),
  },
};
