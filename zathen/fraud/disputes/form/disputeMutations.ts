/*
 * Holds the GraphQL documents for filing a dispute, making a new virtual card and finding out how
 * far things have come. The progress query reads the dispute's state and the card's in one
 * request, so both describe the same moment as nearly as possible.
 */
import { NEXT_CARD_FRAGMENT } from "~/app/core/cards";
import { gql } from "~/app/core/graphql";
import { TRANSACTION_CELL_FRAGMENT } from "~/app/core/transactions";

/**
 * The transaction is returned with its id and dispute state, so Apollo's cache can update it
 * wherever it is shown.
 */
export const CREATE_DISPUTE_MUTATION = gql<"CreateDisputeMutation">`
  mutation CreateDisputeMutation($input: CreateDisputeInput!) {
    createDispute(input: $input) {
      dispute {
        id
        transaction {
          id
          disputeInfo {
            isDisputable
            isDisputed
          }
          ...TransactionCellFragment
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
`;

/**
 * Shared by both card mutations, so a new card has the same fields whichever of them made it.
 */
export const DISPUTE_NEW_CARD_FRAGMENT = gql<"DisputeNewCardFragment">`
  fragment DisputeNewCardFragment on Card {
    id
    expirationDate
    lastFour
    name
    token
    permittedActions {
      viewSensitive
    }
    user {
      id
    }
  }
`;

/**
 * The fragment has to be interpolated after the operation as well as spread in it, or the document
 * would name a fragment it doesn't define.
 */
export const DISPUTE_CREATE_MEMBER_CARD_MUTATION = gql<"DisputeCreateMemberCardMutation">`
  mutation DisputeCreateMemberCardMutation($input: CreateCardInput!) {
    createCard(input: $input) {
      newCardEdge {
        node {
          id
          ...DisputeNewCardFragment
        }
      }
    }
  }
  ${DISPUTE_NEW_CARD_FRAGMENT}
`;

/**
 * Differs in its input and its payload field, but the card is again found under
 * `newCardEdge.node`.
 */
export const DISPUTE_CREATE_BUDGET_CARD_MUTATION = gql<"DisputeCreateBudgetCardMutation">`
  mutation DisputeCreateBudgetCardMutation($input: CreateVirtualCardForBudgetInput!) {
    createVirtualCardForBudget(input: $input) {
      newCardEdge {
        node {
          id
          ...DisputeNewCardFragment
        }
      }
    }
  }
  ${DISPUTE_NEW_CARD_FRAGMENT}
`;

/** How far a dispute is, whoever has done it. */
export const DISPUTE_PROGRESS_QUERY = gql<"DisputeProgressQuery">`
  query DisputeProgressQuery($transactionId: ID!) {
    transaction: node(id: $transactionId) {
      id
      ... on Transaction {
        disputeInfo {
          isDisputed
        }
        card {
          id
          deleted
          frozen
          frozenReason
          user {
            id
            ...NextCardFragment
          }
        }
      }
    }
  }
  ${NEXT_CARD_FRAGMENT}
`;
