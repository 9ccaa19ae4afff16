/*
 * Checks the lists that offer values for filters: a member finds only their own merchants and
 * cards there, an administrator finds more, and deleted cards stand at the end. Expectations come
 * from the sandbox's own store, so they follow its demo data.
 */
import { expect, test } from "vitest";
import { read } from "../ask";
import { createSandbox } from "../sandbox";

const query = `{ currentUser { company {
  merchantNames { edges { node } }
  allCards { edges { node { user { email } deleted } } }
} } }`;

const nodesOf = ({ edges }: { edges: { node: unknown }[] }) => edges.map(({ node }) => node);

test("nobody learns by a filter where others buy and which cards they have", async () => {
  const sandbox = createSandbox();
  const member = "member@corvena.test";
  // Worked out from the store directly, past the rules on visibility that are being tested.
  const own = sandbox.store.all("Transaction").filter(({ user }) => user?.email === member);
  const { company } = (await read(sandbox, member, query)).currentUser;
  const names = nodesOf(company.merchantNames);
  expect(names).toEqual([...new Set(own.map(({ cleanedMerchantName }) => cleanedMerchantName))].sort());
  expect(new Set(nodesOf(company.allCards).map((card) => (card as { user: { email: string } }).user.email))).toEqual(
    new Set([member]),
  );
  const all = (await read(sandbox, "admin@corvena.test", query)).currentUser.company;
  // Shows that the member's list was short because of who asked, not for want of other merchants.
  expect(nodesOf(all.merchantNames).length).toBeGreaterThan(names.length);
});

test("deleted cards come last", async () => {
  const sandbox = createSandbox();
  const first = sandbox.store.all("Card").find(({ user }) => user?.email === "admin@corvena.test")!;
  // The query doesn't set `includeDeleted`, and only an explicit false leaves deleted cards out,
  // so this one stays in the list.
  first.deleted = true;
  const { company } = (await read(sandbox, "admin@corvena.test", query)).currentUser;
  expect(nodesOf(company.allCards).at(-1)).toMatchObject({ deleted: true });
});
