/*
 * Declares, for each kind of history event, which fields to fetch, as fragments that the history
 * query spreads side by side on one event node. Only the fragment whose type matches the event
 * contributes fields, and the message code then reads the merged result by `eventName`. Since they
 * share a node, fields with the same response name must have compatible types across fragments.
 * Events about one person keep their fields at the top, while those about several put them in a
 * list, `updates` or `users`.
 */
import { gql } from "~/app/core/graphql";

/** What each kind of event in a budget's history tells. Their ids are renamed: the cache would share events by them. */

export const ALLOCATION_REQUESTED_FRAGMENT = gql<"AllocationRequestedFragment">`
  fragment AllocationRequestedFragment on AllocationRequested {
    uuid: id
    amount
    note
    forSubscriptionCard
    allocationUser {
      id
      displayName
    }
    card {
      id
      name
    }
  }
`;

/**
 * One event covers every outcome: `resolution` is put into words in the sentence, so "DENIED"
 * reads as "was denied". The sentence names the event's `user` as the one who decided.
 */
export const ALLOCATION_REQUEST_RESOLVED_FRAGMENT = gql<"AllocationRequestResolvedFragment">`
  fragment AllocationRequestResolvedFragment on AllocationRequestResolved {
    uuid: id
    amount
    forSubscriptionCard
    resolution
    resolutionNote
    allocationUser {
      id
      displayName
    }
    card {
      id
      name
    }
    requester {
      id
      displayName
    }
    resolver {
      id
      displayName
    }
  }
`;

/**
 * Carries no note, as the sentence for a withdrawn request tells only the person and the amount.
 */
export const ALLOCATION_REQUEST_WITHDRAWN_FRAGMENT = gql<"AllocationRequestWithdrawnFragment">`
  fragment AllocationRequestWithdrawnFragment on AllocationRequestWithdrawn {
    uuid: id
    amount
    forSubscriptionCard
    allocationUser {
      id
      displayName
    }
    card {
      id
      name
    }
  }
`;

/**
 * `new` picks the wording: when it is set the card was "added", otherwise it was "reassigned from"
 * `fromBudgetName`.
 */
export const BUDGET_CARD_ADDED_FRAGMENT = gql<"BudgetCardAddedFragment">`
  fragment BudgetCardAddedFragment on BudgetCardAdded {
    uuid: id
    new
    fromBudgetName
    card {
      id
      name
    }
  }
`;

/**
 * `deleted` picks between "was deleted" and "was removed from" followed by the budget's name.
 */
export const BUDGET_CARD_REMOVED_FRAGMENT = gql<"BudgetCardRemovedFragment">`
  fragment BudgetCardRemovedFragment on BudgetCardRemoved {
    uuid: id
    deleted
    toBudgetName
    card {
      id
      name
    }
  }
`;

/**
 * The sentence about the creation uses this `name`, not the one the budget has now.
 */
export const BUDGET_CREATED_EVENT_FRAGMENT = gql<"BudgetCreatedEventFragment">`
  fragment BudgetCreatedEventFragment on BudgetCreated {
    uuid: id
    name
    recurringAmount
    shareBudgetFunds
    softGoal
    user {
      id
      displayName
    }
  }
`;

/**
 * Has no name of its own, so the message takes it from the budget that is passed along with the
 * event.
 */
export const BUDGET_DELETED_EVENT_FRAGMENT = gql<"BudgetDeletedEventFragment">`
  fragment BudgetDeletedEventFragment on BudgetDeleted {
    uuid: id
    user {
      id
      displayName
    }
  }
`;

/**
 * `updatedFields` holds names such as `soft_goal`, which are the keys of `settingTexts`, while the
 * new values come in fields such as `softGoal`. A further setting therefore needs its value here
 * and an entry there.
 */
export const BUDGET_UPDATED_FRAGMENT = gql<"BudgetUpdatedFragment">`
  fragment BudgetUpdatedFragment on BudgetUpdated {
    uuid: id
    buffer
    expiresAt
    hardLimit
    name
    recurringAmount
    recurringBuffer
    recurringGoal
    shareBudgetFunds
    softGoal
    type
    updatedFields
  }
`;

/**
 * The period stands on the event and not on each update, so the message reads its dates from the
 * event.
 */
export const BULK_PERIOD_REALLOCATION_FRAGMENT = gql<"BulkPeriodReallocationFragment">`
  fragment BulkPeriodReallocationFragment on BulkPeriodReallocation {
    uuid: id
    periodEndDate
    periodStartDate
    updates {
      forSubscriptionCard
      priorBalance
      balance
      allocationUser {
        id
        displayName
      }
      card {
        id
        name
      }
    }
  }
`;

/**
 * `allocationUser` receives the money and `user` sends it. Both are needed: `receiverOf` falls
 * back to `user`, so without `allocationUser` the sender would be named as the receiver.
 */
export const FUNDS_SENT_TO_USER_FRAGMENT = gql<"FundsSentToUserFragment">`
  fragment FundsSentToUserFragment on FundsSentToUser {
    uuid: id
    amount
    note
    periodEndDate
    periodStartDate
    resultingBalance
    allocationUser {
      id
      displayName
    }
    user {
      id
      displayName
    }
  }
`;

/**
 * Here the `user` within an update is the receiver, while the sender is the `user` of the event
 * itself. Each update brings its own period.
 */
export const FUNDS_SENT_TO_USERS_FRAGMENT = gql<"FundsSentToUsersFragment">`
  fragment FundsSentToUsersFragment on FundsSentToUsers {
    uuid: id
    note
    updates {
      amount
      resultingBalance
      periodEndDate
      periodStartDate
      user {
        id
        displayName
      }
    }
  }
`;

/**
 * `budgetUser` is the person who was added; whoever added them is the event's `user`.
 */
export const MEMBER_ADDED_FRAGMENT = gql<"MemberAddedFragment">`
  fragment MemberAddedFragment on BudgetUserAdded {
    uuid: id
    role
    budgetUser {
      id
      displayName
    }
  }
`;

/**
 * Someone who has left has no role any more, hence `priorRole`.
 */
export const MEMBER_REMOVED_FRAGMENT = gql<"MemberRemovedFragment">`
  fragment MemberRemovedFragment on BudgetUserRemoved {
    uuid: id
    priorRole
    budgetUser {
      id
      displayName
    }
  }
`;

export const MEMBERS_ADDED_FRAGMENT = gql<"MembersAddedFragment">`
  fragment MembersAddedFragment on BudgetUsersAdded {
    uuid: id
    users {
      role
      budgetUser {
        id
        displayName
      }
    }
  }
`;

/**
 * Each entry keeps its `priorRole`, which the list of details shows, with "manager" told as
 * "owner".
 */
export const MEMBERS_REMOVED_FRAGMENT = gql<"MembersRemovedFragment">`
  fragment MembersRemovedFragment on BudgetUsersRemoved {
    uuid: id
    users {
      priorRole
      budgetUser {
        id
        displayName
      }
    }
  }
`;

/**
 * Has the shape of a single update, so the message code can treat the event itself as one.
 */
export const PERIOD_REALLOCATION_FRAGMENT = gql<"PeriodReallocationFragment">`
  fragment PeriodReallocationFragment on PeriodReallocation {
    uuid: id
    balance
    forSubscriptionCard
    priorBalance
    periodEndDate
    periodStartDate
    allocationUser {
      id
      displayName
    }
    card {
      id
      name
    }
  }
`;

/**
 * The note has a different field name for each outcome, and the matching message picks the right
 * one.
 */
export const REIMBURSEMENT_REQUEST_APPROVED_FRAGMENT = gql<"ReimbursementRequestApprovedFragment">`
  fragment ReimbursementRequestApprovedFragment on ReimbursementRequestApproved {
    uuid: id
    amount
    eventName
    approvalNote
    forUser {
      id
      displayName
    }
  }
`;

export const REIMBURSEMENT_REQUEST_DENIED_FRAGMENT = gql<"ReimbursementRequestDeniedFragment">`
  fragment ReimbursementRequestDeniedFragment on ReimbursementRequestDenied {
    uuid: id
    amount
    eventName
    denialNote
    forUser {
      id
      displayName
    }
  }
`;

export const REIMBURSEMENT_REQUESTED_FRAGMENT = gql<"ReimbursementRequestedFragment">`
  fragment ReimbursementRequestedFragment on ReimbursementRequested {
    uuid: id
    amount
    eventName
    note
    forUser {
      id
      displayName
    }
  }
`;

export const REIMBURSEMENT_REQUEST_WITHDRAWN_FRAGMENT = gql<"ReimbursementRequestWithdrawnFragment">`
  fragment ReimbursementRequestWithdrawnFragment on ReimbursementRequestWithdrawn {
    uuid: id
    amount
    eventName
    forUser {
      id
      displayName
    }
  }
`;

/**
 * The updates have no `allocationUser`, so `receiverOf` names their `user`. The new sum is
 * `amount` here, whereas the event for a single person calls it `balance`.
 */
export const USER_ALLOCATIONS_UPDATED_FRAGMENT = gql<"UserAllocationsUpdatedFragment">`
  fragment UserAllocationsUpdatedFragment on UserAllocationsUpdated {
    uuid: id
    updates {
      allocationInterval
      amount
      forSubscriptionCard
      periodEndDate
      periodStartDate
      recurringAmount
      card {
        id
        name
      }
      user {
        id
        displayName
      }
    }
  }
`;

/**
 * `balance` and `recurringAmount` come along whether or not they changed, so `updatedFields` is
 * needed to choose the wording.
 */
export const USER_ALLOCATION_UPDATED_FRAGMENT = gql<"UserAllocationUpdatedFragment">`
  fragment UserAllocationUpdatedFragment on UserAllocationUpdated {
    uuid: id
    balance
    forSubscriptionCard
    recurring
    periodEndDate
    periodStartDate
    recurringAmount
    updatedFields
    allocationUser {
      id
      displayName
    }
    card {
      id
      name
    }
  }
`;

/**
 * The sentence rests on `role`, the new one: "manager" reads as a promotion, anything else as a
 * demotion.
 */
export const USER_ROLE_CHANGED_FRAGMENT = gql<"UserRoleChangedFragment">`
  fragment UserRoleChangedFragment on BudgetUserRoleChange {
    uuid: id
    role
    priorRole
    budgetUser {
      id
      displayName
    }
  }
`;

export const USER_ROLES_CHANGED_FRAGMENT = gql<"UserRolesChangedFragment">`
  fragment UserRolesChangedFragment on BudgetUserRolesChange {
    uuid: id
    updates {
      role
      priorRole
      budgetUser {
        id
        displayName
      }
    }
  }
`;
