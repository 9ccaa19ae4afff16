import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";

export const FREEZE_UNFREEZE_CARD_MUTATION = gql<"FreezeUnfreezeCardMutation">`
  mutation FreezeUnfreezeCardMutation($input: FreezeUnfreezeCardInput!) {
    freezeUnfreezeCard(input: $input) {
      card {
        id
        frozen
        frozenReason
      }
    }
  }
`;

/** Stops a card, or lets it pay again. */
export const useFreezeUnfreezeCard = () =>
  useMutation(FREEZE_UNFREEZE_CARD_MUTATION, { refetchQueries: ["BadgeQuery"] });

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
export const useActivateUserAllocation = () =>
  useMutation(ACTIVATE_USER_ALLOCATION_MUTATION, { refetchQueries: ["CardWidgetQuery"] });
