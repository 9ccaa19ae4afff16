/*
 * Builds the query that fetches one page of a budget's history along with the budget's own
 * details. The query finds the budget by id and spreads the events fragment, which in turn spreads
 * one fragment per kind of event onto the same node. The events fragment uses variables that it
 * cannot declare itself, so an operation that spreads it has to declare them, as the query here
 * does.
 */
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import {
  ALLOCATION_REQUEST_RESOLVED_FRAGMENT,
  ALLOCATION_REQUEST_WITHDRAWN_FRAGMENT,
  ALLOCATION_REQUESTED_FRAGMENT,
  BUDGET_CARD_ADDED_FRAGMENT,
  BUDGET_CARD_REMOVED_FRAGMENT,
  BUDGET_CREATED_EVENT_FRAGMENT,
  BUDGET_DELETED_EVENT_FRAGMENT,
  BUDGET_UPDATED_FRAGMENT,
  BULK_PERIOD_REALLOCATION_FRAGMENT,
  FUNDS_SENT_TO_USER_FRAGMENT,
  FUNDS_SENT_TO_USERS_FRAGMENT,
  MEMBER_ADDED_FRAGMENT,
  MEMBER_REMOVED_FRAGMENT,
  MEMBERS_ADDED_FRAGMENT,
  MEMBERS_REMOVED_FRAGMENT,
  PERIOD_REALLOCATION_FRAGMENT,
  REIMBURSEMENT_REQUEST_APPROVED_FRAGMENT,
  REIMBURSEMENT_REQUEST_DENIED_FRAGMENT,
  REIMBURSEMENT_REQUEST_WITHDRAWN_FRAGMENT,
  REIMBURSEMENT_REQUESTED_FRAGMENT,
  USER_ALLOCATION_UPDATED_FRAGMENT,
  USER_ALLOCATIONS_UPDATED_FRAGMENT,
  USER_ROLE_CHANGED_FRAGMENT,
  USER_ROLES_CHANGED_FRAGMENT,
} from "./eventFragments";

/**
 * A new kind of event needs two entries here: its spread inside `node` and its definition among
 * the interpolations at the end, as a spread without a definition makes the document invalid. The
 * alias `uuid: id` has to match the one in the event fragments, because they all merge into one
 * object. The `user` chosen for each node is whom the messages name as the actor.
 */
export const BUDGET_EVENTS_FRAGMENT = gql<"BudgetEventsFragment">`
  fragment BudgetEventsFragment on Budget {
    id
    events(
      after: $cursor
      cardId: $cardId
      first: $first
      userId: $userId
      filters: { eventNames: $eventNames, startTime: $startTime, endTime: $endTime }
    ) {
      edges {
        node {
          uuid: id
          actionAt
          entityType
          eventName
          user {
            id
            displayName
            firstName
            lastName
          }
          ...AllocationRequestedFragment
          ...AllocationRequestWithdrawnFragment
          ...AllocationRequestResolvedFragment
          ...BudgetCardAddedFragment
          ...BudgetCardRemovedFragment
          ...BudgetCreatedEventFragment
          ...BudgetDeletedEventFragment
          ...BudgetUpdatedFragment
          ...FundsSentToUserFragment
          ...FundsSentToUsersFragment
          ...PeriodReallocationFragment
          ...BulkPeriodReallocationFragment
          ...MemberAddedFragment
          ...MembersAddedFragment
          ...MemberRemovedFragment
          ...MembersRemovedFragment
          ...ReimbursementRequestedFragment
          ...ReimbursementRequestWithdrawnFragment
          ...ReimbursementRequestApprovedFragment
          ...ReimbursementRequestDeniedFragment
          ...UserAllocationUpdatedFragment
          ...UserAllocationsUpdatedFragment
          ...UserRoleChangedFragment
          ...UserRolesChangedFragment
        }
      }
      pageInfo {
        ...PageInfoFragment
      }
    }
  }
  ${ALLOCATION_REQUESTED_FRAGMENT}
  ${ALLOCATION_REQUEST_WITHDRAWN_FRAGMENT}
  ${ALLOCATION_REQUEST_RESOLVED_FRAGMENT}
  ${BUDGET_CARD_ADDED_FRAGMENT}
  ${BUDGET_CARD_REMOVED_FRAGMENT}
  ${BUDGET_CREATED_EVENT_FRAGMENT}
  ${BUDGET_DELETED_EVENT_FRAGMENT}
  ${BUDGET_UPDATED_FRAGMENT}
  ${FUNDS_SENT_TO_USER_FRAGMENT}
  ${FUNDS_SENT_TO_USERS_FRAGMENT}
  ${PERIOD_REALLOCATION_FRAGMENT}
  ${BULK_PERIOD_REALLOCATION_FRAGMENT}
  ${MEMBER_ADDED_FRAGMENT}
  ${MEMBERS_ADDED_FRAGMENT}
  ${MEMBER_REMOVED_FRAGMENT}
  ${MEMBERS_REMOVED_FRAGMENT}
  ${REIMBURSEMENT_REQUESTED_FRAGMENT}
  ${REIMBURSEMENT_REQUEST_WITHDRAWN_FRAGMENT}
  ${REIMBURSEMENT_REQUEST_APPROVED_FRAGMENT}
  ${REIMBURSEMENT_REQUEST_DENIED_FRAGMENT}
  ${USER_ALLOCATION_UPDATED_FRAGMENT}
  ${USER_ALLOCATIONS_UPDATED_FRAGMENT}
  ${USER_ROLE_CHANGED_FRAGMENT}
  ${USER_ROLES_CHANGED_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/**
 * `node` can return other types, so the budget's fields sit behind `... on Budget`; an id of
 * another type yields only `id`. `$first` falls back to 25 when it is left out, and without a
 * `$cursor` the list starts at its beginning. `name` and `periodInterval` are also what the event
 * messages need from the budget.
 */
export const BUDGET_HISTORY_QUERY = gql<"BudgetHistoryQuery">`
  query BudgetHistoryQuery(
    $budgetId: ID!
    $cardId: ID
    $cursor: String
    $eventNames: [String]
    $userId: ID
    $first: Int = 25
    $startTime: UnixTime
    $endTime: UnixTime
  ) {
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        periodInterval
        budgetMembersCount
        budgetOwnersCount
        expiresAt
        shareFunds
        type
        ...BudgetEventsFragment
      }
    }
  }
  ${BUDGET_EVENTS_FRAGMENT}
`;
