/*
 * Checks the icon registry against the exported icons in both directions, so that neither an icon
 * nor a name is left out.
 */
import { expect, test } from "vitest";
import { OrvaneIconNames, OrvaneIcons } from ".";
import * as icons from "./icons";

const set: { [name: string]: unknown } = icons;
/**
 * Registry names that aren't simply the export's name without "Icon".
 */
const renamed: { [name: string]: unknown } = {
  Budget: icons.BudgetsIcon,
  PurchaseOrders: icons.PurchaseOrderIcon,
  Transaction: icons.TransactionsIcon,
  FaceId: icons.FaceIdIOSIcon,
};

test("every icon of the set has one name in the registry", () => {
  const registry = Object.entries(OrvaneIcons);
  const expected = registry.map(([name]) => [name, renamed[name] ?? set[`${name}Icon`]]);
  expect(registry).toEqual(expected);
  // Catches an exported icon that the registry lacks, which the comparison by name can't see.
  expect(new Set(Object.values(OrvaneIcons))).toEqual(new Set(Object.values(set)));
  expect(registry).toHaveLength(213);
  expect(Object.entries(OrvaneIconNames)).toEqual(registry.map(([name]) => [name, name]));
});
