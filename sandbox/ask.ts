import type { Sandbox } from "./sandbox";
import { createIdToken } from "./sessions";

/** Sends a query as the person with this e-mail address, for tests of the sandbox itself. */
export function ask(
  { store, fetch }: Sandbox,
  email: string,
  query: string,
  headers: Record<string, string> = {},
  variables: object = {},
) {
  const login = store.all("AuthenticatedUser").find((login) => login.email === email);
  const authorization = login ? `Bearer ${createIdToken(store, login)}` : "";
  return fetch("http://corvena.test/gw/graphql", {
    method: "POST",
    headers: { authorization, ...headers },
    body: JSON.stringify({ query, variables }),
  });
}

/** Asks something that must be answered without an error. */
export async function read(sandbox: Sandbox, email: string, query: string, variables?: object) {
  const { data, errors, message } = await (await ask(sandbox, email, query, {}, variables)).json();
  if (!data || errors) throw new Error(errors?.[0].message ?? message);
  return data;
}

/**
 * Sends a mutation by its name: `change(sandbox, email, "deleteCard", { cardId }, "deletedCardId")`.
 * Gives what the selection reads, or throws the backend's refusal.
 */
export async function change(sandbox: Sandbox, email: string, mutation: string, input: object, selection: string) {
  const type = `${mutation[0]!.toUpperCase()}${mutation.slice(1)}Input`;
  const query = `mutation ($input: ${type}!) { ${mutation}(input: $input) { ${selection} } }`;
  return (await read(sandbox, email, query, { input }))[mutation];
}
