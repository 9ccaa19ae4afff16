/*
 * Keeps the id tokens of each sandbox and the login that each stands for.
 */
import { type Entity, perSandbox, type Store } from "./store";

type Session = { login: Entity<"AuthenticatedUser">; expires: number };

const sessionsOf = perSandbox(() => new Map<string, Session>());

/** A new id token, with which a request is this login's until it expires. */
export function createIdToken(store: Store, login: Entity<"AuthenticatedUser">, lifetimeMs = 15 * 60_000): string {
  const token = crypto.randomUUID();
  sessionsOf(store).set(token, { login, expires: Date.now() + lifetimeMs });
  return token;
}

/**
 * Unknown and expired tokens both give undefined. An expired one stays in the map until the tokens
 * of its login are ended.
 */
export function loginOfIdToken(store: Store, token: string): Entity<"AuthenticatedUser"> | undefined {
  const session = sessionsOf(store).get(token);
  return session && session.expires > Date.now() ? session.login : undefined;
}

export function endIdTokens(store: Store, login: Entity<"AuthenticatedUser">): void {
  const sessions = sessionsOf(store);
  // Logins are compared by identity, so this needs the store's own object, not a copy.
  for (const [token, session] of sessions) if (session.login === login) sessions.delete(token);
}
