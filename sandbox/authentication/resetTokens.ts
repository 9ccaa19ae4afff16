import { now } from "../clock";
import { perSandbox, type Store } from "../store";
import { type Account, accountOf } from "./accounts";
import { registeringUser } from "./invitations";

/** Whose password a link sets, as long as its reader's address is theirs. */
const resetTokensOf = perSandbox(() => new Map<string, { account: Account; email: string }>());

/** The path of a link that changes this account's password, once. */
export function resetLink(store: Store, account: Account): string {
  const token = crypto.randomUUID();
  resetTokensOf(store).set(token, { account, email: account.login.email! });
  return `/login/reset-password?token=${token}`;
}

/** Whose password this token sets: that of a reset link, or the registration token of somebody who was invited. */
export function accountOfToken(store: Store, token = ""): Account | undefined {
  const { account, email } = resetTokensOf(store).get(token) ?? {};
  if (account) return accountOf(store, email) === account ? account : undefined;
  return accountOf(store, registeringUser(store, token)?.email);
}

export function spendToken(store: Store, token = "") {
  resetTokensOf(store).delete(token);
  const registering = registeringUser(store, token);
  if (!registering) return;
  accountOf(store, registering.email)!.login.emailVerifiedAt ??= now(); // they have read their invitation there
  Object.assign(registering, { state: "active", registrationToken: undefined });
}
