import type { TagTypeKind } from "~/generated/api";

// What somebody has chosen to filter by. Screens store these, so that they are types, not interfaces.

export type BudgetFilterNode = {
  id: string;
  name: string | null;
  isBudgetGroup: boolean | null;
  lineage: readonly { id: string; name: string | null }[] | null;
};

export type InsightsCardOption = { id: string; cardType: string; deleted: boolean; lastFour: string; name: string };

export type InsightsUserOption = { id: string; displayName: string };

/** Merchants have no id of their own: their name is it. */
export type InsightsMerchantOption = { id: string; name: string };

/** One of the company's own fields, and what can be chosen for it. */
export type InsightsCustomCategoryOption = {
  id: string;
  name: string;
  deleted: boolean;
  multiSelect: boolean;
  kind: TagTypeKind | null;
};

export type InsightsCustomCategoryItem = { id: string; value: string };
