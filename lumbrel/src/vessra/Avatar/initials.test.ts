/*
 * Pins down how names become initials, above all with missing parts and stray spaces. Users'
 * initials keep their case, while companies' are capitals.
 */
import { expect, test } from "vitest";
import { type AvatarUser, getCompanyInitials, getUserInitials } from "./initials";

// A single first name yields to a display name only if that has more words. The leading space in `
// North Star` makes an empty first word, which leaves just `N`.
test.each<[AvatarUser | undefined, string]>([
  [undefined, ""],
  [{}, ""],
  [{ firstName: "north", lastName: "star", displayName: "Someone Else" }, "ns"],
  [{ firstName: "North", displayName: "North Star" }, "NS"],
  [{ firstName: "N", displayName: "North" }, "N"],
  [{ displayName: "Solo" }, "S"],
  [{ displayName: "Red Blue Green" }, "RB"],
  [{ displayName: " North Star" }, "N"],
  [{ firstName: "🦊", lastName: "Fox" }, "🦊F"],
])("%o has the initials %s", (user, initials) => {
  expect(getUserInitials(user)).toBe(initials);
});

test.each([
  ["Blue Harbor Supply", "BS"],
  ["harbor", "H"],
  ["Harbor ", "H"],
  [undefined, ""],
])("the company %s has the initials %s", (name, initials) => {
  expect(getCompanyInitials(name)).toBe(initials);
});
