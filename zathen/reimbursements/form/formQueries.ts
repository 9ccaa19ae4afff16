/*
 * Holds the two queries behind the form and the types drawn from their answers. The first is asked
 * again by useFormTerms whenever the budget, the submitter, the amount or the tags change, because
 * the fields to fill in depend on them. The second loads a saved reimbursement, which savedDraft
 * turns into a draft. Both look things up by id through node, so the answer has to be narrowed by
 * its __typename before its fields can be used.
 */
import { gql } from "~/app/core/graphql";
import { REIMBURSEMENT_TAG_FIELD_FRAGMENT } from "~/app/core/tags";
import type { ReimbursementCreateQuery, ReimbursementEditQuery } from "~/generated/api";
import { APPROVER_TAG_FIELD_REIMBURSEMENT_FRAGMENT } from "../details/detailQuery";

/** What a reimbursement depends on: the company's rules, the budget with its fields, and whoever gets the money. */
export const REIMBURSEMENT_CREATE_QUERY = gql<"ReimbursementCreateQuery">`
  query ReimbursementCreateQuery(
    $budgetId: ID!
    $userId: ID!
    $amount: Int
    $tagValueAssignments: [TagValueAssignment]
  ) {
    currentUser {
      id
      company {
        id
        defaultBudget {
          id
        }
        reimbursementsInfo {
          id
          active
          achIsActive
          achIsFrozen
          mileageRate
          mileageRateDefault
          mileageRateByRange {
            start
            end
            rate
          }
          reimbursementLimit
        }
      }
    }
    user: node(id: $userId) {
      id
      ... on User {
        activeReimbursementBankAccount {
          id
          isActive
          lastFour
        }
        allocations(first: 1, budgetId: $budgetId) {
          edges {
            node {
              id
              availableFunds
              shareBudgetFunds
            }
          }
        }
      }
    }
    budget: node(id: $budgetId) {
      id
      ... on Budget {
        name
        limitless
        tagsForCreation(
          amount: $amount
          tagValueAssignments: $tagValueAssignments
          taggableType: REIMBURSEMENT
        ) {
          id
          ...ReimbursementTagFieldFragment
        }
      }
    }
  }
  ${REIMBURSEMENT_TAG_FIELD_FRAGMENT}
`;

/**
 * The budget's member of the node union, the only one here with a name, limitless and
 * tagsForCreation.
 */
export type FormBudget = Extract<ReimbursementCreateQuery["budget"], { __typename: "Budget" }>;

/**
 * Asked once more just before an update is sent, to compare the answer with what the form began
 * with. A new field that the form sends should therefore be asked for here and read in savedDraft
 * too, or a colleague's change to it goes unnoticed.
 */
export const REIMBURSEMENT_EDIT_QUERY = gql<"ReimbursementEditQuery">`
  query ReimbursementEditQuery($reimbursementId: ID!) {
    reimbursement: node(id: $reimbursementId) {
      id
      ... on Reimbursement {
        type
        status
        ...ApproverTagFieldReimbursementFragment
        merchantName
        amount
        mileage
        calculatedMileage
        overrideNote
        note
        occurredAt
        fundsTransferRequest
        waypoints {
          id
          address
          order
          coordinates {
            latitude
            longitude
          }
        }
        user {
          id
        }
        budget {
          id
        }
        images {
          id
          url
          filename
        }
        tags {
          id
          selectedTagValues(first: 100) {
            edges {
              node {
                id
              }
            }
          }
          selectedUsers(first: 1000) {
            edges {
              node {
                id
              }
            }
          }
          tagType {
            id
            kind
          }
        }
      }
    }
  }
  ${APPROVER_TAG_FIELD_REIMBURSEMENT_FRAGMENT}
`;

/**
 * Leaves out null and other node types, so whoever holds one has already checked that the
 * reimbursement was found.
 */
export type SavedReimbursement = Extract<ReimbursementEditQuery["reimbursement"], { __typename: "Reimbursement" }>;
