import type { Types } from "~/generated/api";
import { usersOfLogin } from "../company/actingUser";
import type { Fields } from "../features";
import type { Store } from "../store";

type ToDo = Types["ToDo"];

/** What waits for whom, by the number of their user record. */
const waiting: { [user: number]: ToDo[] } = {
  1: [
    { type: "INCOMPLETE_TRANSACTION", count: 3 },
    { type: "FUNDS_REQUEST", count: 1 },
    { type: "PAYMENT_DUE", count: 1 },
  ],
  2: [{ type: "POST_TRANSACTION_REVIEW", count: 2 }],
  3: [{ type: "INCOMPLETE_TRANSACTION", count: 1 }],
  11: [{ type: "REIMBURSEMENT_REQUEST", count: 5 }],
};

export function seed(store: Store) {
  for (const [user, toDo] of Object.entries(waiting)) store.entity("User", Number(user), { toDo });
}

const countOf = (toDos: Types["User"]["toDo"]) => (toDos ?? []).reduce((sum, toDo) => sum + (toDo?.count ?? 0), 0);

export const fields: Fields = {
  User: {
    toDo: ({ toDo, company }, { types }) =>
      (toDo ?? [])
        .filter((waits) => !types || types.includes(waits?.type ?? null))
        .map((waits) => ({ ...waits, companyId: company?.id })),
    unhandledAlertsCount: ({ toDo }) => countOf(toDo),
  },
  AuthenticatedUser: {
    unhandledAlertsCount: (_, __, { store, login }) =>
      usersOfLogin(store, login).reduce((sum, { toDo }) => sum + countOf(toDo), 0),
  },
};
