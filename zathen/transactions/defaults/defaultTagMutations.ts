/*
 * Holds the mutations that change a user's default for a field, each with a hook that binds it to
 * useMutation, so that components needn't import the documents.
 */
import { gql, useMutation } from "~/app/core/graphql";

export const SET_USER_DEFAULT_TAG_VALUE = gql<"SetUserDefaultTagValue">`
  mutation SetUserDefaultTagValue($input: SetUserDefaultTagValueInput!) {
    setUserDefaultTagValue(input: $input) {
      actingOnCompany
      clientMutationId
      userDefaultTag {
        tagType {
          id
        }
        tagValues {
          id
        }
      }
    }
  }
`;

/**
 * Answers with the prompt flag alone, without the id of the field it belongs to.
 */
export const SET_USER_DEFAULT_TAG_PROMPT = gql<"SetUserDefaultTagPrompt">`
  mutation SetUserDefaultTagPrompt($input: SetUserDefaultTagPromptInput!) {
    setUserDefaultTagPrompt(input: $input) {
      userDefaultTag {
        doPrompt
      }
    }
  }
`;

/**
 * The answer doesn't name the default that went, so what is on screen has to be brought up to date
 * in some other way.
 */
export const DELETE_USER_DEFAULT_TAG = gql<"DeleteUserDefaultTag">`
  mutation DeleteUserDefaultTag($input: DeleteUserDefaultTagInput!) {
    deleteUserDefaultTag(input: $input) {
      ok
    }
  }
`;

export const useSetUserDefaultTagValue = () => useMutation(SET_USER_DEFAULT_TAG_VALUE);
export const useSetUserDefaultTagPrompt = () => useMutation(SET_USER_DEFAULT_TAG_PROMPT);
export const useDeleteUserDefaultTag = () => useMutation(DELETE_USER_DEFAULT_TAG);
