import { gql, useMutation } from "~/app/core/graphql";

export const REQUEST_PHYSICAL_CARD_FOR_USERS = gql<"RequestPhysicalCardForUsersMutation">`
  mutation RequestPhysicalCardForUsersMutation($input: RequestPhysicalCardForUsersInput!) {
    requestPhysicalCardForUsers(input: $input) {
      success
    }
  }
`;

/** Orders new physical cards for several people, all to one address. */
export const useRequestPhysicalCardForUsers = (context: object) =>
  useMutation(REQUEST_PHYSICAL_CARD_FOR_USERS, { context });

export const FREEZE_PHYSICAL_CARDS_FOR_USERS = gql<"FreezePhysicalCardsForUsersMutation">`
  mutation FreezePhysicalCardsForUsersMutation($input: FreezePhysicalCardsForUsersInput!) {
    freezePhysicalCardsForUsers(input: $input) {
      success
    }
  }
`;

/** Stops the physical cards that several people have lost. */
export const useFreezeCardsForUsers = (context: object) => useMutation(FREEZE_PHYSICAL_CARDS_FOR_USERS, { context });
