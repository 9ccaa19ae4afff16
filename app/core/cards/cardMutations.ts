import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";
import { CARD_ACTIONS_FRAGMENT } from "./cardActions";

export const FREEZE_UNFREEZE_CARD_MUTATION = gql<"FreezeUnfreezeCardMutation">`
  mutation FreezeUnfreezeCardMutation($input: FreezeUnfreezeCardInput!) {
    freezeUnfreezeCard(input: $input) {
      card {
        id
        ...CardActionsFragment
      }
    }
  }
  ${CARD_ACTIONS_FRAGMENT}
`;

/** Stops a card, or lets it pay again. */
export const useFreezeUnfreezeCard = (context?: object) => useMutation(FREEZE_UNFREEZE_CARD_MUTATION, { context });

export const DELETE_CARD_MUTATION = gql<"DeleteCardMutation">`
  mutation DeleteCardMutation($input: DeleteCardInput!) {
    deleteCard(input: $input) {
      deletedCardId
    }
  }
`;

/** Takes a card out of every list, for good. Its purchases stay. */
export const useDeleteCard = () => useMutation(DELETE_CARD_MUTATION);

export const UNBLOCK_CARD_MUTATION = gql<"UnblockCardMutation">`
  mutation UnblockCardMutation($input: UnblockCardInput!) {
    unblockCard(input: $input) {
      card {
        id
        blocked
        user {
          id
          unhandledAlertsCount
        }
      }
    }
  }
`;

/** Lets a card pay again that declined purchases have stopped. */
export const useUnblockCard = () => useMutation(UNBLOCK_CARD_MUTATION);

export const REQUEST_PHYSICAL_CARD_MUTATION = gql<"RequestPhysicalCardMutation">`
  mutation RequestPhysicalCardMutation($input: RequestPhysicalCardInput!) {
    requestPhysicalCard(input: $input) {
      user {
        id
      }
    }
  }
`;

/** Orders new physical cards. */
export const useRequestPhysicalCard = () => useMutation(REQUEST_PHYSICAL_CARD_MUTATION);

export const ACTIVATE_USER_ALLOCATION_MUTATION = gql<"ActivateUserAllocationMutation">`
  mutation ActivateUserAllocationMutation($input: ActivateUserAllocationInput!) {
    activateUserAllocation(input: $input) {
      user {
        id
        activeUserAllocation {
          id
        }
      }
    }
  }
`;

/** Chooses the budget from which somebody's physical card spends. */
export const useActivateUserAllocation = () => useMutation(ACTIVATE_USER_ALLOCATION_MUTATION);

export const UPDATE_VIRTUAL_CARD_FOR_BUDGET = gql<"UpdateVirtualCardForBudgetMutation">`
  mutation UpdateVirtualCardForBudgetMutation($input: UpdateCardInput!) {
    updateCard(input: $input) {
      card {
        id
        userAllocation {
          id
          availableFunds
        }
      }
    }
  }
`;

/** Changes a card that a budget pays for. What isn't given stays; an amount is what can be spent from now on. */
export const useUpdateVendorCard = () => useMutation(UPDATE_VIRTUAL_CARD_FOR_BUDGET);
