/*
 * Sets a new password for whoever holds a token, and then goes on as after a login with that
 * password. The token comes from a mailed reset link or from an invitation, and accountOfToken
 * treats both alike. All checks run before the token is spent, so a refused password leaves the
 * link usable for another try.
 */
import type { Routes } from "../features";
import { accountOf } from "./accounts";
import { done, readTexts, refuse, signInFirst } from "./answers";
import { passwordAccepted } from "./login";
import { sendMessage } from "./mailbox";
import { endSessions } from "./refreshTokens";
import { accountOfToken, resetLink, spendToken } from "./resetTokens";

/** Passwords that lists of stolen ones hold. */
const compromisedPasswords = ["1234567890", "password123", "qwertyuiop"];

export const routes: Routes = {
  /** Answers alike for unknown addresses, or anyone could ask who has an account. */
  async "POST /api/v1/reset-password"(request, store) {
    const { email = "" } = await readTexts(request);
    const account = accountOf(store, email);
    if (account) {
      sendMessage(store, {
        to: account.login.email!,
        text: "You can set a new password here.",
        link: resetLink(store, account),
      });
    }
    return done();
  },

  async "PUT /api/v1/reset-password"(request, store) {
    const { token, password = "" } = await readTexts(request);
    const account = accountOfToken(store, token);
    if (!account) return signInFirst();
    if (password.length < 10) return refuse("invalid_fields", "This password is too short");
    if (password === account.password) return refuse("identical_password", "This is the current password");
    if (compromisedPasswords.includes(password)) {
      return refuse("compromised_password", "This password is known to others");
    }
    // Only now, since accountOfToken finds nothing for this token afterwards.
    spendToken(store, token);
    // Also lifts a block and the mark of a compromised password, either of which could stop the
    // next login.
    Object.assign(account, { password, compromised: undefined, blocked: false });
    endSessions(store, account.login); // whoever knew the former one is still in
    // Has to follow endSessions, which would otherwise delete the session opened here. An account
    // with a second factor still gets its challenge first.
    return passwordAccepted(request, store, account);
  },

  async "POST /api/v1/reset-password/valid"(request, store) {
    const { token } = await readTexts(request);
    // Only looks the token up, so asking doesn't use up the link.
    return Response.json({ valid: accountOfToken(store, token) !== undefined });
  },
};
