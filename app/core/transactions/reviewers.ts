import { gql } from "../graphql/gql";

/**
 * Who decides on a purchase. Every query that reads them takes this fragment whole: they have no id, so that a list that
 * asked for less would erase from the cache what an open purchase shows.
 */
export const TRANSACTION_REVIEWERS_FRAGMENT = gql<"TransactionReviewersFragment">`
  fragment TransactionReviewersFragment on Transaction {
    id
    reviewers {
      reviewedAt
      reviewerId
      status
      approverType
      user {
        id
        displayName
        avatarUrl
      }
    }
  }
`;
