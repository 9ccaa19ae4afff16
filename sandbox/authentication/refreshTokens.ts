/*
 * Keeps the sessions behind refresh tokens and trades such a token for new id tokens. Logins open
 * a session with openSession, and a changed password ends all sessions of a login with
 * endSessions. Refreshing leaves the refresh token as it is, so it works until logout or
 * endSessions deletes it.
 */
import type { Routes } from "../features";
import { createIdToken, endIdTokens } from "../sessions";
import { type Entity, perSandbox, type Store } from "../store";
import { done, readTexts, refuse, signInFirst } from "./answers";
import { settingsOf } from "./settings";

/**
 * The tokenId names a session at logout, but can't be used to refresh it.
 */
type Session = { login: Entity<"AuthenticatedUser">; tokenId: string };

const sessionsOf = perSandbox(() => new Map<string, Session>());

/**
 * The setting is in seconds and createIdToken gets milliseconds: 900 becomes 900000.
 */
const newIdToken = (store: Store, login: Entity<"AuthenticatedUser">) =>
  createIdToken(store, login, settingsOf(store).idTokenSeconds * 1000);

export function openSession(store: Store, login: Entity<"AuthenticatedUser">) {
  const [refreshToken, tokenId] = [crypto.randomUUID(), crypto.randomUUID()];
  sessionsOf(store).set(refreshToken, { login, tokenId });
  return { refresh_token: refreshToken, access_token: newIdToken(store, login), token_id: tokenId };
}

/** Signs a login out everywhere. */
export function endSessions(store: Store, login: Entity<"AuthenticatedUser">) {
  const sessions = sessionsOf(store);
  // A Map allows deleting the current entry during its own iteration, so no copy is needed.
  for (const [token, session] of sessions) if (session.login === login) sessions.delete(token);
  endIdTokens(store, login);
}

/**
 * The token is read from the "authentication" header, with or without "Bearer " before it.
 */
export const sessionOf = (request: Request, store: Store) =>
  sessionsOf(store).get(request.headers.get("authentication")?.replace(/^Bearer /, "") ?? "");

export const routes: Routes = {
  "POST /api/v1/refresh"(request, store) {
    const session = sessionOf(request, store);
    return session ? Response.json({ access_token: newIdToken(store, session.login) }) : signInFirst();
  },

  async "DELETE /api/v1/logout"(request, store) {
    const { token_id } = await readTexts(request);
    const sessions = sessionsOf(store);
    // The map is keyed by refresh token, so finding a tokenId means going through the entries.
    const [refreshToken] = [...sessions].find(([, session]) => session.tokenId === token_id) ?? [];
    if (!refreshToken) return refuse("invalid_request", "There is no such session");
    sessions.delete(refreshToken);
    return done();
  },
};
