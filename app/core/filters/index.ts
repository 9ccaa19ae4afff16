/** What lists are filtered by. */

export { FilterSelector } from "./FilterSelector";
export type {
  BudgetFilterNode,
  InsightsCardOption,
  InsightsCustomCategoryItem,
  InsightsCustomCategoryOption,
  InsightsMerchantOption,
  InsightsUserOption,
} from "./filterOptions";
