/*
 * Checks how a chosen order and the fixed places combine, and what happens when a list is shorter
 * than a fixed place asks for.
 */
import { expect, test } from "vitest";
import { sortTabs } from "./sortTabs";

const home = { id: "Home", fixedPosition: 1 };
const actions = { id: "Actions", fixedPosition: 3 };
const more = { id: "More", fixedPosition: 5 };
const movable = ["Purchases", "Cards", "Company", "People"].map((id) => ({ id }));

test.each([
  ["nothing", [], "Home Purchases Actions Cards More Company People"],
  ["the bar", ["Home", "People", "Actions", "Company", "More"], "Home People Actions Company More Purchases Cards"],
  [
    "a tab that is gone",
    ["Home", "Rewards", "Actions", "People", "More"],
    "Home People Actions Purchases More Cards Company",
  ],
])("somebody has chosen %s", (_, chosen, expected) => {
  // With Rewards gone, People still ranks before the unchosen Purchases, Cards and Company; then
  // Home, Actions and More are put in at 1, 3 and 5.
  const sorted = sortTabs([home, movable[0]!, actions, movable[1]!, more, movable[2]!, movable[3]!], chosen);
  expect(sorted.map(({ id }) => id).join(" ")).toBe(expected);
});

test("where only a few tabs are left, those with a fixed place follow them", () => {
  expect(sortTabs([home, movable[0]!, actions, more])).toEqual([home, movable[0], actions, more]);
  // More asks for the fifth place but only two tabs precede it, so it lands at the end.
  expect(sortTabs([home, movable[0]!, more])).toEqual([home, movable[0], more]);
});
