/*
 * Reads the seeded funds requests as four different people and checks that the sent and received
 * lists, the to-do count and the company's total match what each may see.
 */
import { expect, test } from "vitest";
import { read } from "../ask";
import { createSandbox } from "../sandbox";

type Node = { node: { requester: { displayName: string }; resolution: string } };

// Order counts in both lists: pending requests come first, then the newest.
test.each([
  ["admin@corvena.test", [], ["Mina Osei", "Tomas Reyk"], 4],
  ["manager@corvena.test", [], ["Mina Osei", "Noah Castellan", "Tomas Reyk"], 3],
  ["member@corvena.test", ["PENDING", "APPROVED"], [], 2],
  ["assistant@corvena.test", [], [], 0],
])("%s sees their own funds requests, and those that they may decide", async (email, sent, received, all) => {
  const list = "edges { node { requester { displayName } resolution } }";
  const { currentUser } = await read(
    createSandbox(),
    email,
    `{ currentUser {
      sentUserAllocationRequests { ${list} } receivedUserAllocationRequests { ${list} }
      toDo(types: [FUNDS_REQUEST]) { count } company { userAllocationRequests { totalCount } }
    } }`,
  );
  const { sentUserAllocationRequests, receivedUserAllocationRequests, toDo, company } = currentUser;
  expect(sentUserAllocationRequests.edges.map(({ node }: Node) => node.resolution)).toEqual(sent);
  const incoming: Node[] = receivedUserAllocationRequests.edges;
  expect(incoming.map(({ node }) => node.requester.displayName)).toEqual(received);
  // Answered requests stay in the received list but are nothing to do: the manager receives three,
  // one of them denied, so the count is 2.
  expect(toDo).toEqual([{ count: incoming.filter(({ node }) => node.resolution === "PENDING").length }]);
  expect(company.userAllocationRequests.totalCount).toBe(all);
});
