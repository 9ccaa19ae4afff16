import { GraphQLError } from "graphql";
import type { Types, UserRole, UserRoleAttribute } from "~/generated/api";
import type { Context } from "../features";
import type { Entity, Store } from "../store";

export const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

/** The roles that a company gives to its people. The others are for the service's own staff. */
const givenRoles: (UserRole | null | undefined)[] = ["ADMIN", "AUDITOR", "BOOKKEEPER", "MEMBER"];

/** What a person is with this role. Only bookkeepers can be allowed more than their role does. */
export function roleOf(role: UserRole, attributes: readonly UserRoleAttribute[] | null | undefined): Types["User"] {
  if (!givenRoles.includes(role)) refuse();
  return {
    primaryRole: role,
    companyAdmin: role === "ADMIN",
    roleAttributes: role === "BOOKKEEPER" ? [...(attributes ?? [])] : [],
  };
}

/** Cards are for adults, and whoever is older than 120 has mistyped the year. */
export function checkDateOfBirth(date: string): void {
  const [year, month, day] = date.split("-").map(Number) as [number, number, number];
  const born = new Date(Date.UTC(year, month - 1, day));
  const today = new Date();
  const birthdayAt = (age: number) => new Date(Date.UTC(year + age, month - 1, day));
  const isRead = !Number.isNaN(born.getTime()) && born.toISOString().startsWith(date);
  if (!isRead || birthdayAt(18) > today || birthdayAt(120) < today) refuse("This can't be the date of birth");
}

/** A name that is left out stays as it is. */
export function checkNames(...names: (string | null | undefined)[]): void {
  if (names.some((name) => name != null && !name.trim())) refuse("A name is missing");
  if (names.some((name) => name && name.length > 100)) refuse("A name is longer than 100 letters");
}

export function checkEmail(email: string): void {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) refuse("This is no e-mail address");
}

/** People whose e-mail address, manager or assistants can be somebody in the company. */
export const colleague = ({ store, user }: Context, id: string): Entity<"User"> => {
  const found = store.find("User", id);
  return found.company === user.company && found.state !== "inactive" ? found : refuse();
};

/** Who in the company has an e-mail address, or only has to confirm it. */
export function readerOf(store: Store, email: string, company: Types["User"]["company"]): Entity<"User"> | undefined {
  const promised = store.all("AuthenticatedUser").find(({ pendingEmail }) => pendingEmail === email);
  return store
    .all("User")
    .filter((user) => user.company === company && user.state !== "inactive")
    .find((user) => user.email === email || (promised && user.email === promised.email));
}

/** Who runs a company now: somebody who was only invited can't. */
export const administratorsOf = (store: Store, company: Types["User"]["company"]): Entity<"User">[] =>
  store.all("User").filter((user) => user.company === company && user.companyAdmin && user.state === "active");
