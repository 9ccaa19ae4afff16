import type { Routes } from "../features";
import { createIdToken } from "../sessions";
import { type Entity, perSandbox, type Store } from "../store";
import { done, readTexts, refuse, signInFirst } from "./answers";
import { sendMessage } from "./mailbox";
import { settingsOf } from "./settings";

type Session = { login: Entity<"AuthenticatedUser">; tokenId: string };

const sessionsOf = perSandbox(() => new Map<string, Session>());

const newIdToken = (store: Store, login: Entity<"AuthenticatedUser">) =>
  createIdToken(store, login, settingsOf(store).idTokenSeconds * 1000);

export function openSession(store: Store, login: Entity<"AuthenticatedUser">) {
  const [refreshToken, tokenId] = [crypto.randomUUID(), crypto.randomUUID()];
  sessionsOf(store).set(refreshToken, { login, tokenId });
  return { refresh_token: refreshToken, access_token: newIdToken(store, login), token_id: tokenId };
}

const sessionOf = (request: Request, store: Store) =>
  sessionsOf(store).get(request.headers.get("authentication")?.replace(/^Bearer /, "") ?? "");

export const routes: Routes = {
  "POST /api/v1/refresh"(request, store) {
    const session = sessionOf(request, store);
    return session ? Response.json({ access_token: newIdToken(store, session.login) }) : signInFirst();
  },

  "POST /api/v1/resend-email-verification"(request, store) {
    const session = sessionOf(request, store);
    if (!session) return signInFirst();
    sendMessage(store, { to: session.login.email!, text: "Please confirm your e-mail address." });
    return done();
  },

  async "DELETE /api/v1/logout"(request, store) {
    const { token_id } = await readTexts(request);
    const sessions = sessionsOf(store);
    const [refreshToken] = [...sessions].find(([, session]) => session.tokenId === token_id) ?? [];
    if (!refreshToken) return refuse("invalid_request", "There is no such session");
    sessions.delete(refreshToken);
    return done();
  },
};
