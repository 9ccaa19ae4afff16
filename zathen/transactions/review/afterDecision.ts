import type { ObservableQuery } from "@apollo/client";
import { reload } from "~/app/core/graphql";
import type { TransactionFilters } from "~/generated/api";

/** They tell how much waits for somebody, and all that can still be done with a purchase. */
const alwaysAffected = ["BadgeQuery", "ToDoWidgetQuery", "TransactionDetailsQuery", "TransactionTodosApproveDenyQuery"];

/** What was decided also leaves the lists that hold only what stands somewhere. */
function dependsOnDecisions({ queryName = "", variables }: ObservableQuery): boolean {
  const { reviewStatuses, isReviewed, isLocked }: TransactionFilters = variables.filters ?? {};
  return alwaysAffected.includes(queryName) || !!reviewStatuses?.length || isReviewed != null || isLocked != null;
}

/**
 * The answer changes every row in its place. Loaded anew, a long list would begin with its first page again and take
 * somebody away from where they were, so that only those are which have lost rows.
 */
export const afterDecision = {
  refetchQueries: "active",
  awaitRefetchQueries: true,
  // With false in place of nothing, the query's screen wouldn't even hear of the changed rows.
  onQueryUpdated: (query: ObservableQuery) => (dependsOnDecisions(query) ? reload(query) : undefined),
} as const;
