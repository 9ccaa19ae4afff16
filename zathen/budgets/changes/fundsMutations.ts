import { gql, useMutation } from "~/app/core/graphql";

export const ADD_USERS_SEND_FUNDS_MUTATION = gql<"AddUsersSendFundsMutation">`
  mutation AddUsersSendFundsMutation($input: AddUsersSendFundsInput!) {
    addUsersSendFunds(input: $input) {
      actingOnCompany
    }
  }
`;

/** Gives an amount of the budget's to each of several people, who become members if they aren't. */
export const useAddUsersSendFunds = () => useMutation(ADD_USERS_SEND_FUNDS_MUTATION);

export const TRANSFER_FUNDS_MUTATION = gql<"TransferFundsMutation">`
  mutation TransferFundsMutation($input: TransferFundsInput!) {
    transferFunds(input: $input) {
      actingOnCompany
    }
  }
`;

/** Gives an amount of somebody's own to each of several people in the budget. */
export const useTransferFunds = () => useMutation(TRANSFER_FUNDS_MUTATION);

export const UPDATE_USER_ALLOCATIONS_MUTATION = gql<"UpdateUserAllocationsMutation">`
  mutation UpdateUserAllocationsMutation($input: UpdateUserAllocationsInput!) {
    updateUserAllocations(input: $input) {
      budget {
        id
      }
    }
  }
`;

/** Changes what members and vendor cards may spend. What isn't sent along stays as it is. */
export const useUpdateUserAllocations = () => useMutation(UPDATE_USER_ALLOCATIONS_MUTATION);

export const ZERO_OUT_USER_ALLOCATION_MUTATION = gql<"ZeroOutUserAllocationMutation">`
  mutation ZeroOutUserAllocationMutation($input: ZeroOutUserAllocationInput!) {
    zeroOutUserAllocation(input: $input) {
      userAllocation {
        id
      }
    }
  }
`;

/** Gives back to the budget what somebody has left. */
export const useZeroOutUserAllocation = () => useMutation(ZERO_OUT_USER_ALLOCATION_MUTATION);
