import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { daysAgo } from "../clock";
import { connection } from "../connection";
import type { Feature, Fields } from "../features";
import type { Store } from "../store";
import { setDefaultUser, usersOfLogin } from "./actingUser";
import { permittedActions } from "./permissions";
import { visibilityFor } from "./visibility";

type Role = "admin" | "bookkeeper" | "manager" | "member";

const roles: { [role in Role]: Partial<Types["User"]> } = {
  admin: { primaryRole: "ADMIN", companyAdmin: true, budgetOwner: true },
  bookkeeper: { primaryRole: "BOOKKEEPER", companyAdmin: false, budgetOwner: false },
  manager: { primaryRole: "MEMBER", companyAdmin: false, budgetOwner: true },
  member: { primaryRole: "MEMBER", companyAdmin: false, budgetOwner: false },
};

type Person = [number: number, company: number, role: Role, firstName: string, lastName: string, email: string];

/** Who works where. Other features refer to these people by their numbers. */
const people: Person[] = [
  [1, 1, "admin", "Ada", "Quillen", "admin@corvena.test"],
  [2, 1, "manager", "Marcus", "Feld", "manager@corvena.test"],
  [3, 1, "member", "Mina", "Osei", "member@corvena.test"],
  [4, 1, "manager", "Ingrid", "Vale", "ingrid@harbourlane.test"],
  [5, 1, "member", "Tomas", "Reyk", "tomas@harbourlane.test"],
  [6, 1, "member", "Yuki", "Arden", "yuki@harbourlane.test"],
  [7, 1, "member", "Priya", "Lund", "priya@harbourlane.test"],
  [8, 1, "member", "Noah", "Castellan", "noah@harbourlane.test"],
  [9, 1, "admin", "Beatriz", "Holm", "beatriz@harbourlane.test"],
  [10, 1, "member", "Samuel", "Oduya", "assistant@corvena.test"],
  [11, 2, "admin", "Ada", "Quillen", "admin@corvena.test"],
  [12, 2, "member", "Lena", "Marsh", "lena@fernhill.test"],
  [13, 1, "bookkeeper", "Greta", "Sandoval", "bookkeeper@corvena.test"],
  [14, 1, "member", "Otis", "Brandt", "otis@harbourlane.test"],
  [15, 3, "admin", "Rosalind", "Tern", "overdue@corvena.test"],
  [16, 1, "member", "Juno", "Falk", "new@corvena.test"],
];

const teams: [manager: number, managed: number[]][] = [
  [2, [3, 5, 14]],
  [4, [7]],
  [9, [6, 8, 10, 16]],
];

/** Who completes whose purchases. */
const assistants: [assistant: number, assisted: number[]][] = [
  [10, [1, 9]],
  [13, [4]],
];

export function addPerson(store: Store, [number, company, role, firstName, lastName, email]: Person) {
  return store.entity("User", number, {
    ...roles[role],
    firstName,
    lastName,
    email,
    displayName: `${firstName} ${lastName}`,
    userUuid: `user-${number}`,
    state: "active",
    insertedAt: daysAgo(store, 400, 9),
    termsAcceptedAt: new Date(daysAgo(store, 400, 10) * 1000).toISOString(),
    dateOfBirth: `${1970 + (number % 30)}-04-12`,
    company: store.entity("Company", company),
  });
}

export function seed(store: Store) {
  store.entity("Company", 1, {
    name: "Harbour Lane Studios",
    status: "active",
    corvenaUuid: "company-1",
    activeTransactionReviewSettingType: "LAYERS",
    receiptRequiredSetting: "REQUIRED_GLOBALLY",
    receiptRequiredMinimumAmount: 2_500,
    reimbursementsInfo: store.entity("ReimbursementsInfo", 1, { active: true, hasUsedReimbursements: true }),
  });
  store.entity("Company", 2, {
    name: "Fernhill Coffee",
    status: "active",
    corvenaUuid: "company-2",
    receiptRequiredSetting: "NOT_REQUIRED_GLOBALLY",
  });
  store.entity("Company", 3, {
    name: "Saltmarsh Prints",
    status: "frozen",
    frozenReason: "OVERDUE_BALANCE",
    corvenaUuid: "company-3",
  });
  for (const person of people) addPerson(store, person);
  for (const [manager, managed] of teams) {
    for (const user of managed) store.entity("User", user, { manager: store.entity("User", manager) });
  }
  for (const [assistant, assisted] of assistants) {
    for (const user of assisted) store.entity("User", user, { assistants: [store.entity("User", assistant)] });
  }
  // Juno has begun today, and nothing is done yet.
  store.entity("User", 16, { insertedAt: daysAgo(store, 0), termsAcceptedAt: null, dateOfBirth: null });
  store.entity("User", 14, { frozen: true, frozenReason: "FROZEN_BY_ADMIN_UI" });
  const emails = [...new Set(people.map(([, , , , , email]) => email))];
  for (const [index, email] of emails.entries()) {
    store.entity("AuthenticatedUser", index + 1, { email, emailVerifiedAt: daysAgo(store, 400, 10) });
  }
}

export const fields: Fields = {
  Query: {
    currentUser: (_, __, { user }) => user,
    authenticatedUser: (_, __, { login }) => login,
    node(_, { id }, context) {
      const [type = ""] = atob(id).split(":");
      const entity = context.store.find(type as "User", id);
      if (!visibilityFor(context)(entity)) throw new GraphQLError("not_authorized");
      return entity;
    },
  },
  AuthenticatedUser: {
    users: (login, page, context) => connection(usersOfLogin(context, login), page),
  },
  Company: {
    permittedActions: (_, __, { user }) => permittedActions(user),
    users(company, { search, userIds, role, ...page }, { store }) {
      const words = (search ?? "").trim().toLowerCase();
      const people = store
        .all("User")
        .filter(
          (user) =>
            user.company === company &&
            user.state !== "inactive" &&
            (role !== "administrator" || user.companyAdmin) &&
            (!userIds?.length || userIds.includes(user.id)) &&
            user.displayName?.toLowerCase().includes(words),
        );
      return connection(people, page, ({ displayName, id }) => [displayName ?? "", id]);
    },
  },
  Mutation: {
    setDefaultCurrentUser(_, { input }, context) {
      const { store, login } = context;
      const target = usersOfLogin(context, login).find(
        (user) => user.id === input.userId || user.company?.id === input.companyId,
      );
      if (!target) throw new GraphQLError("not_authorized");
      setDefaultUser(store, login, target);
      return { authenticatedUser: login, user: target };
    },
  },
};

export const visible: Feature["visible"] = {
  Company: (company, { user }) => company === user.company,
  User: ({ company }, { user }) => company === user.company,
};
