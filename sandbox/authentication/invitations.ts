import { GraphQLError } from "graphql";
import { addPerson } from "../company/company";
import type { Context } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { openAccount } from "./accounts";
import { sendMessage } from "./mailbox";

/** The app calls an invitation expired after the same time. */
const validMs = 7 * 24 * 60 * 60_000;

const invitationsOf = perSandbox(() => new Map<string, Entity<"User">>());

/** Sends the link with which somebody sets their first password. */
export function invite(store: Store, user: Entity<"User">) {
  openAccount(store, user.email!);
  const token = crypto.randomUUID();
  invitationsOf(store).set(token, user);
  Object.assign(user, {
    state: "onboarding",
    lastInvitedAt: new Date().toISOString(),
    registrationToken: crypto.randomUUID(),
  });
  const text = `${user.firstName}, you are invited to Corvena. Please set a password.`;
  sendMessage(store, { to: user.email!, text, link: `/login/set-password?token=${token}` });
}

export const seed = (store: Store) =>
  invite(store, addPerson(store, [109, 1, "member", "Ines", "Tallow", "invited@corvena.test"]));

/** Whom the token of an invitation's link names. */
export const userOfInvitation = (store: Store, token: string) => invitationsOf(store).get(token);

/** Such a token tells who was invited, and nothing else of the company. */
export function guard(operationName: string, { headers }: Context) {
  if (headers.has("x-invitation-token") && operationName !== "CurrentUserSetupPassword") {
    throw new GraphQLError("not_authorized");
  }
}

/** Who may set a first password with this registration token. */
export const registeringUser = (store: Store, token: string) =>
  store
    .all("User")
    .find((user) => user.registrationToken === token && Date.now() - Date.parse(user.lastInvitedAt!) < validMs);
