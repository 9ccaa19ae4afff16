/*
 * Sends changes to a user's record and asks for the resulting record in the same request. The hook
 * ties this mutation to useMutation, so a component gets a function that takes the input and
 * callbacks, together with a loading flag, as the date of birth form uses them.
 */
import type { UpdateUserInput, UpdateUserMutation } from "~/generated/api";
import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";
import { PERSON_FRAGMENT } from "./person";

/**
 * The alias puts the address under "address" in the result. Manager and assistants spread
 * PersonFragment, so its text must stay appended below.
 */
export const UPDATE_USER = gql<"UpdateUserMutation">`
  mutation UpdateUserMutation($input: UpdateUserInput!) {
    updateUser(input: $input) {
      user {
        id
        avatarUrl
        cellPhone
        displayName
        email
        firstName
        lastName
        middleInitial
        smsOptIn
        termsAcceptedAt
        workPhone
        dateOfBirth
        hasDateOfBirth
        primaryRole
        roleAttributes
        useCompanyMailingAddress
        address: defaultOrMostRecentlyUpdatedAddress {
          id
          street1
          street2
          city
          zipCode
          state
          country
          googlePlaceId
          verified
        }
        authenticatedUser {
          id
          authEmail
          pendingEmail
        }
        manager {
          id
          ...PersonFragment
        }
        assistants {
          id
          ...PersonFragment
        }
      }
    }
  }
  ${PERSON_FRAGMENT}
`;

/**
 * Taken from useMutation's second parameter, so it follows any change made there.
 */
type Options = Parameters<typeof useMutation<UpdateUserMutation, UpdateUserInput>>[1];

/** Changes somebody's own record. The input names the changed fields alone: what it leaves out stays as it is. */
export const useUpdateUser = (options?: Options) => useMutation(UPDATE_USER, options);
