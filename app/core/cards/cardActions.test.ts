/*
 * Turns the answer of cardActions into a list of the actions on offer and compares it for cards of
 * different type, state and permissions.
 */
import { expect, test } from "vitest";
import type { CardActionsFragment } from "~/generated/api";
import { cardActions } from "./cardActions";

/**
 * Everything is permitted, so an action that is missing from a list was withheld because of the
 * card itself, unless the row changes the permissions.
 */
const everything = {
  activateForUser: true,
  delete: true,
  requestPhysical: true,
  toggleFrozen: true,
  update: true,
  updateMember: true,
};
const vendorCard = { type: "RECURRING", fundType: "BUDGET", permittedActions: everything } as CardActionsFragment;
const physicalCard = { ...vendorCard, type: "PHYSICAL", fundType: "MEMBER" } as CardActionsFragment;

/**
 * Names come in the order in which cardActions lists its keys, and the expected lists must follow
 * it.
 */
const offered = (card: CardActionsFragment) =>
  Object.entries(cardActions(card)).flatMap(([action, isOffered]) => (isOffered ? action : []));

// Fraud takes away unfreeze and edit, but not delete. Replace appears only where delete isn't
// offered, as with physical cards. A retired budget voids every permission, and a physical card
// has no history to view, so nothing remains.
test.each<[string, CardActionsFragment, string[]]>([
  ["a vendor card", vendorCard, ["activateNew", "freeze", "edit", "viewHistory", "delete"]],
  [
    "one that its holder froze",
    { ...vendorCard, frozen: true, frozenReason: "FROZEN_BY_OWNER" },
    ["activateNew", "unfreeze", "edit", "viewHistory", "delete"],
  ],
  [
    "one under suspicion",
    { ...vendorCard, frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" },
    ["activateNew", "unfreeze", "edit", "viewHistory", "delete"],
  ],
  [
    "one stopped for fraud",
    { ...vendorCard, frozen: true, frozenReason: "CONFIRMED_FRAUD" },
    ["activateNew", "viewHistory", "delete"],
  ],
  [
    "a member's card that only its budget's people may change",
    { ...vendorCard, fundType: "MEMBER", permittedActions: { ...everything, updateMember: false } },
    ["activateNew", "freeze", "viewHistory", "delete"],
  ],
  ["a physical card", physicalCard, ["activateNew", "freeze", "edit", "replace"]],
  ["one of a budget that is over", { ...physicalCard, budget: { id: "1", retired: true } }, []],
])("%s offers what can be done to it", (_, card, actions) => {
  expect(offered(card)).toEqual(actions);
});
