/*
 * Holds the mutations that the card form sends, each with a hook that runs it. Which one makes a
 * new card depends on who pays: `vendorCardInput` builds the input for a budget's card,
 * `memberCardInput` the one for a member's.
 */
import { gql, useMutation } from "~/app/core/graphql";

export const ACCEPT_TERMS_OF_SERVICE = gql<"AcceptTermsOfService">`
  mutation AcceptTermsOfService($input: AcceptTermsOfServiceInput!) {
    acceptTermsOfService(input: $input) {
      user {
        id
      }
    }
  }
`;

export const useAcceptTermsOfService = () => useMutation(ACCEPT_TERMS_OF_SERVICE);

/**
 * The form's tests intercept this request by its operation name, so a new name has to be changed
 * there too.
 */
export const CREATE_VIRTUAL_CARD_FOR_BUDGET = gql<"CreateVirtualCardForBudgetMutation">`
  mutation CreateVirtualCardForBudgetMutation($input: CreateVirtualCardForBudgetInput!) {
    createVirtualCardForBudget(input: $input) {
      newCardEdge {
        node {
          id
          expirationDate
          userAllocation {
            id
            isOwner
            isVendorCard
          }
        }
      }
    }
  }
`;

/** Makes a card that a budget pays for. */
export const useCreateBudgetCard = () => useMutation(CREATE_VIRTUAL_CARD_FOR_BUDGET);

export const CREATE_CARD = gql<"CreateMemberCardMutation">`
  mutation CreateMemberCardMutation($input: CreateCardInput!) {
    createCard(input: $input) {
      newCardEdge {
        node {
          id
        }
      }
    }
  }
`;

/** Makes a card that spends what somebody has in a budget. */
export const useCreateMemberCard = () => useMutation(CREATE_CARD);

/**
 * Asks for the new name along with the id, so the answer shows the card as it was saved.
 */
export const UPDATE_VIRTUAL_CARD_FOR_MEMBER = gql<"UpdateVirtualCardForMemberMutation">`
  mutation UpdateVirtualCardForMemberMutation($input: UpdateMemberCardInput!) {
    updateMemberCard(input: $input) {
      card {
        id
        name
      }
    }
  }
`;

export const useUpdateMemberCard = () => useMutation(UPDATE_VIRTUAL_CARD_FOR_MEMBER);
