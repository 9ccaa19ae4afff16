/*
 * Defines what the details page asks of the backend and the hook that fetches it. The query joins
 * the shared cell, approver and tag fragments with fields of its own, and adds the current user
 * with the company's ACH state. The hook takes the reimbursement out of the answer as a typed
 * record and puts the user beside it.
 */
import { gql, useRecord } from "~/app/core/graphql";
import { REIMBURSEMENT_TAG_FIELD_FRAGMENT } from "~/app/core/tags";
import type { ReimbursementDetailQuery } from "~/generated/api";
import { REIMBURSEMENT_CELL_FRAGMENT } from "../reimbursementCell";

/** Those who approve it. They have no ids, so that all queries must ask for the same of them. */
export const APPROVER_TAG_FIELD_REIMBURSEMENT_FRAGMENT = gql<"ApproverTagFieldReimbursementFragment">`
  fragment ApproverTagFieldReimbursementFragment on Reimbursement {
    id
    reviewers {
      reviewedAt
      status
      approverType
      user: reviewedBy {
        id
        displayName
        avatarUrl
      }
      eligibleReviewers {
        id
        displayName
        avatarUrl
      }
    }
  }
`;

/**
 * Every fragment spread in the text must also be interpolated at its end, or the document refers
 * to something undefined. The approvers' fragment is shared for the reason given above it. One
 * history entry is enough here, as its updatedAt is all that is read; the full list has its own
 * paged query.
 */
export const REIMBURSEMENT_DETAIL_QUERY = gql<"ReimbursementDetailQuery">`
  query ReimbursementDetailQuery($id: ID!) {
    reimbursement: node(id: $id) {
      id
      ... on Reimbursement {
        ...ReimbursementCellFragment
        ...ApproverTagFieldReimbursementFragment
        type
        overrideNote
        waypoints {
          id
          address
          order
          coordinates {
            latitude
            longitude
          }
        }
        tags {
          id
          ...ReimbursementTagFieldFragment
        }
        statusHistory(first: 1) {
          edges {
            node {
              id
              updatedAt
            }
          }
        }
        retiredAt
        returnCodes {
          pullReturnCode
          pushReturnCode
        }
        permittedActions {
          undoApproval
          undoDenial
          cancelPayment
          edit
          delete
          canApproveTierTwo
          canApprove
          markPaid
        }
        user {
          id
          displayName
          activeReimbursementBankAccount {
            id
            isActive
          }
        }
      }
    }
    currentUser {
      id
      frozen
      company {
        id
        defaultBudget {
          id
        }
        reimbursementsInfo {
          id
          achIsActive
        }
      }
    }
  }
  ${REIMBURSEMENT_CELL_FRAGMENT}
  ${APPROVER_TAG_FIELD_REIMBURSEMENT_FRAGMENT}
  ${REIMBURSEMENT_TAG_FIELD_FRAGMENT}
`;

/**
 * node can be of several types, so Extract keeps the member whose __typename is Reimbursement. The
 * fields of the inline fragment can then be used without another check.
 */
export type ReimbursementDetail = Extract<ReimbursementDetailQuery["reimbursement"], { __typename: "Reimbursement" }>;

/** Everything about one reimbursement that its page shows. Nothing when there is no such reimbursement for its reader. */
export function useReimbursementDetailQuery(reimbursementId: string) {
  const {
    record: reimbursement,
    data,
    ...result
  } = useRecord(REIMBURSEMENT_DETAIL_QUERY, "Reimbursement", {
    variables: { id: reimbursementId },
    mustBeCurrent: true,
    needs: ["reimbursement.images"],
  });
  // currentUser lies beside the reimbursement in the answer and is undefined until there is data.
  // The remaining fields of useRecord's result are passed on unchanged.
  return { ...result, reimbursement, currentUser: data?.currentUser };
}
