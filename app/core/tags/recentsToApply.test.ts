/*
 * Runs recentsToApply on small hand-made fields and compares the texts it returns, in the order of
 * the fields. Each row changes one thing about the fields or about the remembered choice, so a
 * failing row points at a single rule.
 */
import { expect, test } from "vitest";
import { recentsToApply } from "./recentsToApply";
import type { TagFieldModel } from "./tagFieldModels";

const hour = 60 * 60 * 1000;
const now = 100 * hour;
const travel = { id: "travel", value: "Travel" };

/**
 * The cast lets a field hold just what recentsToApply reads. Its kind doubles as the id of its tag
 * type, which is why the recent values below are keyed by CUSTOM_SELECTOR.
 */
const field = (kind: "CUSTOM_SELECTOR" | "NOTE", content: object = {}) =>
  ({ kind, tag: { tagType: { id: kind }, ...content } }) as unknown as TagFieldModel;

const apply = (
  fields: TagFieldModel[],
  chosen: { budgetId?: string; timestamp?: number; isUnsaved?: boolean } = {},
) => {
  // Unless a row overrides it, the choice is usable: same budget and 23 hours old. At exactly 24
  // hours it is out.
  const choice = { budgetId: "studio", timestamp: now - 23 * hour, ...chosen };
  const recents = recentsToApply(fields, {
    recentTagValues: { CUSTOM_SELECTOR: [{ ...choice, tagValue: travel }], ofAnotherPurchase: [] },
    recentNotes: [{ ...choice, note: "Fuel" }],
    budgetId: "studio",
    now,
  });
  return [...recents.values()].map(({ text }) => text);
};

const empty = [field("CUSTOM_SELECTOR"), field("NOTE")];

test.each([
  ["what is empty is filled", empty, {}, ["Travel", "Fuel"]],
  ["what is filled stays", [field("CUSTOM_SELECTOR", { selectedTagValues: [travel] }), field("NOTE")], {}, ["Fuel"]],
  ["a field that a purchase lacks isn't set", [field("NOTE", { note: "Tolls" })], {}, []],
  ["another budget's choices are no good", empty, { budgetId: "travel" }, []],
  ["a note that wasn't saved doesn't look as if it were", empty, { isUnsaved: true }, ["Travel"]],
  ["nor are those of the day before", empty, { timestamp: now - 24 * hour }, []],
])("%s", (_, fields, chosen, expected) => expect(apply(fields, chosen)).toEqual(expected));
