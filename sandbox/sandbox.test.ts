/*
 * Checks as whom a request acts and what it may read, by sending GraphQL queries to fresh
 * sandboxes under different emails. The cases go from a login that isn't known, through one that
 * names a company in a header, to what one user sees of a colleague's login.
 */
import { expect, test } from "vitest";
import { ask, read } from "./ask";
import { createSandbox } from "./sandbox";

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
  // A single node is refused inside the GraphQL answer, as an error, unlike a whole company, which
  // is refused by the HTTP status.
  const hidden = `{ node(id: "${sandbox.store.entity("User", 12).id}") { id } }`;
  const answer = await (await ask(sandbox, "member@corvena.test", hidden)).json();
  expect(answer.errors[0].message).toBe("not_authorized");
  expect(first!.name).not.toBe(second!.name);
});

test("a colleague's login tells nothing of the other companies that it opens", async () => {
  const login = "authenticatedUser { users { edges { node { company { name } } } } companies { totalCount } }";
  const query = `{ node(id: "${btoa("User:1")}") { ... on User { ${login} } } }`;
  const companies = async (email: string) =>
    (await read(createSandbox(), email, query)).node.authenticatedUser.companies.totalCount;
  // Both callers read the same user node, so the two counts can differ only by who asks.
  expect(await companies("admin@corvena.test")).toBe(2);
  expect(await companies("member@corvena.test")).toBe(1);
});
