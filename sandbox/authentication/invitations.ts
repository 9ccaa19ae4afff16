import { GraphQLError } from "graphql";
import { addPerson } from "../company/company";
import type { Feature, Fields } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { openAccount } from "./accounts";
import { sendMessage } from "./mailbox";

/** Brings the token of an invitation's link. */
export const invitationHeader = "x-invitation-token";

/** The app calls an invitation expired after the same time. */
const validMs = 7 * 24 * 60 * 60_000;

/** An invitation is over once its registration token is no longer the person's: after the next one, or a password. */
const invitationsOf = perSandbox(() => new Map<string, { user: Entity<"User">; registrationToken: string }>());

/** Sends the link with which somebody sets their first password. Only the newest one works. */
export function invite(store: Store, user: Entity<"User">) {
  openAccount(store, user.email!);
  const [token, registrationToken] = [crypto.randomUUID(), crypto.randomUUID()];
  invitationsOf(store).set(token, { user, registrationToken });
  Object.assign(user, { state: "onboarding", lastInvitedAt: new Date().toISOString(), registrationToken });
  const text = `${user.firstName}, you are invited to Corvena. Please set a password.`;
  sendMessage(store, { to: user.email!, text, link: `/login/set-password?token=${token}` });
}

const newcomer = 109;

export const seed = (store: Store) =>
  addPerson(store, [newcomer, 1, "member", "Ines", "Tallow", "invited@corvena.test"]);

/** Her invitation is the latest mail of a new demo company. */
export const aftermath = (store: Store) => invite(store, store.entity("User", newcomer));

/** Whom the token of an invitation's link names. */
export function userOfInvitation(store: Store, token: string | null): Entity<"User"> | undefined {
  const { user, registrationToken } = invitationsOf(store).get(token ?? "") ?? {};
  return user?.registrationToken === registrationToken ? user : undefined;
}

const ofInvited = ["id", "firstName", "email", "state", "lastInvitedAt", "registrationToken"];
const toldToInvited = ["Query.currentUser", ...ofInvited.map((field) => `User.${field}`)];

/** Such a token tells who was invited, and nothing else of the company. */
export const guard: Feature["guard"] = (asksOnlyFor, { headers }) => {
  if (headers.has(invitationHeader) && !asksOnlyFor(toldToInvited)) throw new GraphQLError("not_authorized");
};

export const fields: Fields = {
  User: {
    // Whoever reads it is that person from then on.
    registrationToken: (user, _, { store, headers }) =>
      userOfInvitation(store, headers.get(invitationHeader)) === user ? user.registrationToken : null,
  },
};

/** Who may set a first password with this registration token. */
export const registeringUser = (store: Store, token: string) =>
  store
    .all("User")
    .find((user) => user.registrationToken === token && Date.now() - Date.parse(user.lastInvitedAt!) < validMs);
