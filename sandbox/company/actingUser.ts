import type { Types } from "~/generated/api";
import type { Context } from "../features";
import { type Entity, perSandbox, type Store } from "../store";

/** The record that a login uses when a request names no company. */
const defaultUsersOf = perSandbox(() => new Map<string, Entity<"User">>());

const recordsOf = (store: Store, login: Entity<"AuthenticatedUser">) =>
  store.all("User").filter((user) => user.email === login.email && user.state !== "inactive");

export function setDefaultUser(store: Store, login: Entity<"AuthenticatedUser">, user: Entity<"User">) {
  defaultUsersOf(store).set(login.id, user);
}

/** The login's own record in this company; nothing when it has none there. */
export function actingUser(store: Store, login: Entity<"AuthenticatedUser">, companyId?: string | null) {
  const records = recordsOf(store, login);
  if (companyId) return records.find((user) => user.company?.id === companyId);
  return records.find((user) => user === defaultUsersOf(store).get(login.id)) ?? records[0];
}

/** A login's records: all of the caller's own, and of anybody else's only the one in the caller's company. */
export const usersOfLogin = ({ store, login, user }: Context, asked: Types["AuthenticatedUser"]) =>
  recordsOf(store, asked as Entity<"AuthenticatedUser">).filter(
    ({ company }) => asked === login || company === user.company,
  );
