import { expect, test } from "vitest";
import { ask } from "./ask";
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
  const hidden = `{ node(id: "${sandbox.store.entity("User", 12).id}") { id } }`;
  const answer = await (await ask(sandbox, "member@corvena.test", hidden)).json();
  expect(answer.errors[0].message).toBe("not_authorized");
  expect(first!.name).not.toBe(second!.name);
});
