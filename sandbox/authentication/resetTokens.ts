import { perSandbox, type Store } from "../store";
import { type Account, accountOf } from "./accounts";
import { registeringUser } from "./invitations";

const resetTokensOf = perSandbox(() => new Map<string, Account>());

/** The path of a link that changes this account's password, once. */
export function resetLink(store: Store, account: Account): string {
  const token = crypto.randomUUID();
  resetTokensOf(store).set(token, account);
  return `/login/reset-password?token=${token}`;
}

/** Whose password this token sets: that of a reset link, or the registration token of somebody who was invited. */
export function accountOfToken(store: Store, token = ""): Account | undefined {
  return resetTokensOf(store).get(token) ?? accountOf(store, registeringUser(store, token)?.email);
}

export function spendToken(store: Store, token = "") {
  resetTokensOf(store).delete(token);
  const registering = registeringUser(store, token);
  if (registering) Object.assign(registering, { state: "active", registrationToken: undefined });
}
