import { expect, test } from "vitest";
import { createSandbox, type Sandbox } from "./sandbox";
import { createIdToken } from "./sessions";

function ask({ store, fetch }: Sandbox, email: string, query: string, headers: Record<string, string> = {}) {
  const login = store.all("AuthenticatedUser").find((login) => login.email === email);
  const authorization = login ? `Bearer ${createIdToken(store, login)}` : "";
  return fetch("http://corvena.test/gw/graphql", {
    method: "POST",
    headers: { authorization, ...headers },
    body: JSON.stringify({ query }),
  });
}

const nameAndCompany = "{ currentUser { displayName company { id name } } }";

test("a request without a valid token is refused", async () => {
  expect((await ask(createSandbox(), "nobody@corvena.test", nameAndCompany)).status).toBe(401);
});

test("a login acts in the company that the request names, and in no company that isn't its own", async () => {
  const sandbox = createSandbox();
  const [first, second] = sandbox.store.all("Company");
  const inSecond = await ask(sandbox, "admin@corvena.test", nameAndCompany, { "x-acting-on-company": second!.id });
  expect(await inSecond.json()).toEqual({
    data: { currentUser: { displayName: "Ada Quillen", company: { id: second!.id, name: second!.name } } },
  });
  const stranger = await ask(sandbox, "member@corvena.test", nameAndCompany, { "x-acting-on-company": second!.id });
  expect(stranger.status).toBe(403);
  const hidden = `{ node(id: "${sandbox.store.entity("User", 12).id}") { id } }`;
  const answer = await (await ask(sandbox, "member@corvena.test", hidden)).json();
  expect(answer.errors[0].message).toBe("not_authorized");
  expect(first!.name).not.toBe(second!.name);
});
