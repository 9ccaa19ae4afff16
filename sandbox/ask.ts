import type { Sandbox } from "./sandbox";
import { createIdToken } from "./sessions";

/** Sends a query as the person with this e-mail address, for tests of the sandbox itself. */
export function ask({ store, fetch }: Sandbox, email: string, query: string, headers: Record<string, string> = {}) {
  const login = store.all("AuthenticatedUser").find((login) => login.email === email);
  const authorization = login ? `Bearer ${createIdToken(store, login)}` : "";
  return fetch("http://corvena.test/gw/graphql", {
    method: "POST",
    headers: { authorization, ...headers },
    body: JSON.stringify({ query }),
  });
}
