/*
 * Checks paging with cursors that carry a rank, which find their place by comparison, and with
 * cursors that carry a bare number, which count places. The same nine items serve throughout.
 * Ranked newest first they run 6, 7, 8, 3, 4, 5, 0, 1, 2.
 */
import { expect, test } from "vitest";
import { connection, type Rank } from "./connection";

type Item = { id: number; day: number };
const items: Item[] = Array.from({ length: 9 }, (_, id) => ({ id, day: Math.floor(id / 3) }));
const newestFirst = ({ id, day }: Item): Rank => [-day, id];
const idsOf = ({ edges }: { edges: { node: Item }[] }) => edges.map(({ node }) => node.id);

test("the next page begins after the last one's end, whatever has come or gone meanwhile", () => {
  const { pageInfo } = connection(items, { first: 4 }, newestFirst);
  // The first page holds 6, 7, 8 and 3, so these remain, even when 3, which the cursor names, has
  // gone.
  const rest = [4, 5, 0, 1, 2];
  const next = (list: Item[]) => idsOf(connection(list, { after: pageInfo.endCursor }, newestFirst));
  expect(next(items)).toEqual(rest);
  expect(next([...items, { id: 10, day: 9 }])).toEqual(rest);
  expect(next(items.filter(({ id }) => rest.includes(id)))).toEqual(rest); // all of the first page has been dealt with
  expect(next([])).toEqual([]);
});

test("a list is walked backward as it is forward", () => {
  const middle = connection(items, { first: 3, after: btoa("arrayconnection:2") }, newestFirst);
  expect(idsOf(middle)).toEqual([3, 4, 5]);
  // Item 3 stands at place 3, so the two before it are at places 1 and 2: items 7 and 8.
  const before = connection(items, { last: 2, before: middle.pageInfo.startCursor, first: null }, newestFirst);
  expect(idsOf(before)).toEqual([7, 8]);
  expect(before.pageInfo).toMatchObject({ hasPreviousPage: true, hasNextPage: true });
});

test.each([
  ["before the first item", -1, [0, 1]],
  ["on an item", 1, [2, 3]],
  ["past the end", 20, []],
])("a cursor that a client has made of a number %s counts places", (_, offset, expected) => {
  // The page starts one place after the number: -1 gives 0, 1 gives 2, and 20 is held to the
  // list's length, 9.
  const page = { first: 2, after: btoa(`arrayconnection:${offset}`) };
  expect(idsOf(connection(items, page))).toEqual(expected);
});
