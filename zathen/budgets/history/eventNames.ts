/** The kinds of things that happen to a budget, by the names that the backend gives them, as the history's filter offers them. */

export type EventTypeOption = {
  id: string;
  label: string;
  value: string;
  /** The names of what belongs to it. */
  events: readonly string[];
};

const option = (id: string, label: string, events: readonly string[]): EventTypeOption => ({
  id,
  label,
  value: id,
  events,
});

export const FUND_ASSIGNMENTS = option("FUND_ASSIGNMENTS", "Fund assignments", [
  "user_allocation_updated",
  "user_allocations_updated",
  "funds_sent_to_users",
  "funds_sent_to_user",
  "period_reallocation",
  "bulk_period_reallocation",
]);

export const REQUESTS_AND_APPROVALS = option("REQUESTS_AND_APPROVALS", "Requests & approvals", [
  "allocation_requested",
  "allocation_request_denied",
  "allocation_request_resolved",
  "allocation_request_withdrawn",
  "reimbursement_requested",
  "reimbursement_request_approved",
  "reimbursement_request_denied",
  "reimbursement_request_withdrawn",
]);

export const ROSTER_CHANGES = option("ROSTER_CHANGES", "Roster changes", [
  "user_added",
  "users_added",
  "user_removed",
  "users_removed",
  "role_changed",
  "roles_changed",
  "card_added",
  "card_removed",
]);

export const BUDGET_SETTINGS = option("BUDGET_SETTINGS", "Budget settings", [
  "budget_created",
  "budget_deleted",
  "budget_unretired",
  "budget_updated",
]);

export const eventTypeFilterOptions = [FUND_ASSIGNMENTS, REQUESTS_AND_APPROVALS, ROSTER_CHANGES, BUDGET_SETTINGS];

/** All that a history tells when nobody has chosen a kind. */
export const BUDGET_EVENT_NAMES_TO_QUERY = eventTypeFilterOptions.flatMap(({ events }) => events);
