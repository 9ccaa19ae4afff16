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
export const useUpdateBudgetCard = () =>
  useMutation(UPDATE_VIRTUAL_CARD_FOR_BUDGET, {
    refetchQueries: [
      "MigratedBudgetPersonDetailsQuery",
      "MigratedBudgetPersonDetailCardQuery",
      "BudgetSpendLimitsListQuery",
      "BudgetCardsListQuery",
      "BudgetManagerQuery",
      "CardDetailsScreenQuery",
      "MultiCardDetailsScreenQuery",
      "UserWalletQuery",
      "VirtualCardsListQuery",
      "HorizontalVirtualCardsListQuery",
    ],
  });
