/*
 * Declares the GraphQL selections for lists of reimbursements: one fragment for a single row, and
 * one for a page of rows that builds on it.
 */
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { USER_AVATAR_FRAGMENT } from "~/app/core/people";

/** What one row of a list of reimbursements shows, and what can be done to several of them. */
export const REIMBURSEMENT_CELL_FRAGMENT = gql<"ReimbursementCellFragment">`
  fragment ReimbursementCellFragment on Reimbursement {
    id
    images {
      id
      filename
      url
    }
    fulfillmentType
    fundsTransferRequest
    merchantName
    amount
    fundRequestAmount
    submitterHasLinkedBankAccount
    occurredAt
    insertedAt
    status
    mileage
    note
    user {
      id
      ...UserAvatarFragment
    }
    budget {
      id
      name
    }
    permittedActions {
      canApprove
      canApproveTierTwo
    }
  }
  ${USER_AVATAR_FRAGMENT}
`;

/**
 * The definitions of both spread fragments are appended, and the cell's brings the avatar's along,
 * so a query has to include only this one.
 */
export const REIMBURSEMENTS_LIST_FRAGMENT = gql<"ReimbursementsListFragment">`
  fragment ReimbursementsListFragment on ReimbursementConnection {
    pageInfo {
      ...PageInfoFragment
    }
    edges {
      node {
        id
        ...ReimbursementCellFragment
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
  ${REIMBURSEMENT_CELL_FRAGMENT}
`;
