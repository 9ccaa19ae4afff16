import type { CreateTagValueMutation } from "~/generated/api";
import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";
import { TagCellFragmentToModel } from "./tagFieldModels";
import { TAG_CELL_FRAGMENT } from "./useCustomTagSelectorData";

export const CREATE_TAG_VALUE = gql<"CreateTagValueMutation">`
  mutation CreateTagValueMutation($input: CreateTagValueInput!) {
    createTagValue(input: $input) {
      tagType {
        id
      }
      newTagValueEdge {
        node {
          id
          ...TagCellFragment
        }
      }
    }
  }
  ${TAG_CELL_FRAGMENT}
`;

/** Adds a value of somebody's own to a field that lets people do so. */
export const useCreateTagValue = () => useMutation(CREATE_TAG_VALUE);

/** Nothing when the backend has answered without one. */
export function createdValueIn(data: CreateTagValueMutation | undefined) {
  const node = data?.createTagValue?.newTagValueEdge?.node;
  return node ? TagCellFragmentToModel(node) : undefined;
}
