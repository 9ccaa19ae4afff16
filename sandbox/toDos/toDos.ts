import type { CorvenaInternalToDoType, Types } from "~/generated/api";
import { usersOfLogin } from "../company/actingUser";
import { billingOfCompany } from "../company/billing";
import { permittedActions } from "../company/permissions";
import { connection, nodesOf } from "../connection";
import type { Context, Fields } from "../features";
import { isSuspicious } from "../fraud/suspicion";
import { rightsOf } from "../people/rights";
import { latestFirst, reimbursementsFor } from "../reimbursements/lists";
import { increasesFor } from "../requests/limitIncreases";
import { requestsFor } from "../requests/requests";
import type { Entity, Store } from "../store";
import { isComplete } from "../transactions/completeness";
import { newestFirst } from "../transactions/lists";
import { isDecided, reviewRights } from "../transactions/review";

type ToDo = Types["ToDo"];
type Transaction = Entity<"Transaction">;

/**
 * A locked purchase, one with a parent or one already decided on asks nothing more of anybody,
 * however incomplete it is.
 */
const isUnfinished = (store: Store, transaction: Transaction) =>
  !transaction.isLocked && !transaction.parentTransaction && !isDecided(transaction) && !isComplete(store, transaction);

/** The purchases that wait for somebody, by what they are to do with them. */
const purchasesFor: {
  /**
   * One purchase can match several of these. If it is both incomplete and suspicious, it adds two
   * to the user's count.
   */
  [type in CorvenaInternalToDoType]?: (transaction: Transaction, context: Context) => boolean;
} = {
  INCOMPLETE_TRANSACTION: (transaction, { store, user }) =>
    transaction.user === user && isUnfinished(store, transaction),
  ASSISTING_INCOMPLETE_TRANSACTION: (transaction, { store, user }) =>
    Boolean(transaction.user?.assistants?.includes(user)) && isUnfinished(store, transaction),
  POST_TRANSACTION_REVIEW: (transaction, context) => reviewRights(context, transaction).isAwaited,
  FEEDZAI_SUSPICIOUS_TRANSACTION: (transaction, { user }) => transaction.user === user && isSuspicious(transaction),
};

/** Colleagues don't read them. */
function toDosOf(user: Entity<"User">, context: Context): ToDo[] {
  // Compares emails and not the acting user, since a login may have several users and counts the
  // alerts of them all. For anybody else the list is empty, so their count is 0.
  if (user.email !== context.login.email) return [];
  const transactions = context.store.all("Transaction").filter(({ company }) => company === user.company);
  const ofPurchases = Object.entries(purchasesFor).map(([type, isWaiting]): ToDo => {
    // The user whose list this is takes the place of the acting one, or the rules would judge for
    // the wrong user when a login's users are summed.
    const found = transactions.filter((transaction) => isWaiting(transaction, { ...context, user }));
    return { type: type as CorvenaInternalToDoType, count: found.length, items: connection(found, {}, newestFirst) };
  });
  const asked = reimbursementsFor(context.store, user);
  const reimbursements: ToDo = {
    type: "REIMBURSEMENT_REQUEST",
    count: asked.length,
    items: connection(asked, {}, latestFirst),
  };
  const requests: ToDo = { type: "FUNDS_REQUEST", count: requestsFor(context.store, user).length };
  const increases: ToDo = { type: "BUDGET_LIMIT_INCREASE_REQUESTS", count: increasesFor(context.store, user).length };
  // Billing is looked up only for somebody who may pay.
  const isDue =
    permittedActions(user).makeOffCyclePayment && billingOfCompany(context.store, user.company!).balanceDue > 0;
  // There is one payment or none, so the flag itself serves as the count: true gives 1.
  const payment: ToDo = { type: "PAYMENT_DUE", count: Number(isDue) };
  const { cardOrderCanOrderOwnFirstPhysicalCard: lacksCard } = rightsOf(user, context);
  const firstCard: ToDo = { type: "FIRST_PHYSICAL_CARD", count: Number(lacksCard) };
  return [...ofPurchases, reimbursements, requests, increases, payment, firstCard];
}

const countOf = (user: Entity<"User">, context: Context) =>
  toDosOf(user, context).reduce((sum, { count }) => sum + (count ?? 0), 0);

export const fields: Fields = {
  User: {
    toDo(user, { types }, context) {
      const toDos = toDosOf(user as Entity<"User">, context);
      // Types that were asked for are answered even when nothing waits, and an empty list gives an
      // empty answer. Without types, those with a count above zero are given: counts of 2, 0 and 1
      // leave the first and the third.
      const asked = types?.flatMap((type) => type ?? []) ?? toDos.flatMap(({ type, count }) => (count && type) || []);
      return asked.map((type) => ({
        ...(toDos.find((toDo) => toDo.type === type) ?? { type, count: 0 }),
        companyId: user.company?.id,
      }));
    },
    unhandledAlertsCount: (user, _, context) => countOf(user as Entity<"User">, context),
  },
  ToDo: {
    // Paging needs the order that the list was built with, and reimbursements have one of their
    // own.
    items: ({ type, items }, page) =>
      type === "REIMBURSEMENT_REQUEST"
        ? connection(nodesOf(items) as Entity<"Reimbursement">[], page, latestFirst)
        : connection(nodesOf(items) as Transaction[], page, newestFirst),
  },
  AuthenticatedUser: {
    // Somebody with 3 alerts as one user and 2 as another sees 5.
    unhandledAlertsCount: (login, _, context) =>
      usersOfLogin(context, login).reduce((sum, user) => sum + countOf(user, context), 0),
  },
};
