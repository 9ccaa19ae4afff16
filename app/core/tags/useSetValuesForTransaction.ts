import type { TypedDocumentNode } from "@apollo/client";
import { cache, dataIdFromObject } from "~/authentication/graphql/cache";
import type {
  SetValuesForTransactionInput,
  SetValuesForTransactionMutation,
  TagFieldFragment,
  TagValueAssignment,
} from "~/generated/api";
import { uuid } from "~/platform/cryptography";
import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";
import { PERSON_FRAGMENT } from "../people/person";
import { TagUpdateMethod } from "../schemaEnums";
import { TRANSACTION_CELL_FRAGMENT } from "../transactions/transactionCell";
import { TAG_FIELD_FRAGMENT } from "./tagFieldFragments";
import { TAG_CELL_FRAGMENT } from "./useCustomTagSelectorData";

/** A purchase's custom fields, and what its rows in lists show: those change along with them. */
const TRANSACTION_TAG_VALUES_FRAGMENT = gql<"TransactionTagValuesFragment">`
  fragment TransactionTagValuesFragment on Transaction {
    id
    hasAllRequiredFieldsCompleted
    parentTransaction {
      id
      hasAllRequiredFieldsCompleted
    }
    tags {
      id
      ...TagFieldFragment
    }
    ...TransactionCellFragment
  }
  ${TAG_FIELD_FRAGMENT}
  ${TRANSACTION_CELL_FRAGMENT}
`;

export const SET_VALUES_FOR_TRANSACTION = gql<"SetValuesForTransactionMutation">`
  mutation SetValuesForTransactionMutation($input: SetValuesForTransactionInput!) {
    setValuesForTransaction(input: $input) {
      transaction {
        id
        ...TransactionTagValuesFragment
      }
    }
  }
  ${TRANSACTION_TAG_VALUES_FRAGMENT}
`;

type Fragment<Data> = TypedDocumentNode<Data, Record<string, never>>;

/** What the phone knows of a record, or an exception where that isn't everything. */
function known<Data>(document: Fragment<Data>, fragmentName: string, id: string): Data {
  const fragment = document as TypedDocumentNode<Data>;
  const data = cache.readFragment<Data>({ fragment, fragmentName, id: dataIdFromObject({ id }) }, true);
  if (!data) throw new Error(`Unknown ${fragmentName}`);
  return data;
}

/** The field as the backend will answer it. Whatever else is said of it stays. */
function withAssignment(tag: TagFieldFragment, assignment: TagValueAssignment): TagFieldFragment {
  const { note, tagValueIds, selectedUserIds } = assignment;
  const changed = { ...tag, updateMethod: TagUpdateMethod.SINGLE };
  if (tagValueIds) {
    const edges = tagValueIds.map((id) => ({
      __typename: "TagValueEdge",
      node: known(TAG_CELL_FRAGMENT, "TagCellFragment", id),
    }));
    const selectedTagValues = { __typename: "TagValueConnection", totalCount: edges.length, edges };
    return { ...changed, isCompleted: edges.length > 0, selectedTagValues };
  }
  if (selectedUserIds) {
    const edges = selectedUserIds.slice(0, 1).map((id) => ({
      __typename: "UserEdge",
      node: known(PERSON_FRAGMENT, "PersonFragment", id),
    }));
    const selectedUsers = { __typename: "UserConnection", totalCount: selectedUserIds.length, edges };
    return { ...changed, isCompleted: edges.length > 0, selectedUsers };
  }
  return { ...changed, isCompleted: !!note, note: note ?? null };
}

function expectedAnswer(input: SetValuesForTransactionInput): SetValuesForTransactionMutation {
  const { transactionId, tagValueAssignments } = input;
  const transaction = known(TRANSACTION_TAG_VALUES_FRAGMENT, "TransactionTagValuesFragment", transactionId);
  const tags = transaction.tags?.map((tag) => {
    const assignment = tagValueAssignments.find(({ tagTypeId }) => tagTypeId === tag.tagType?.id);
    return assignment ? { ...tag, ...withAssignment(tag, assignment) } : tag;
  });
  const answer = { __typename: "SetValuesForTransactionPayload", transaction: { ...transaction, tags: tags ?? null } };
  return { setValuesForTransaction: answer };
}

/**
 * Shows values that aren't sent yet, as long as somebody is asked about them. Returns what ends that. What isn't known here
 * can't be shown.
 */
export function previewValues(input: SetValuesForTransactionInput): () => void {
  try {
    const { transaction } = expectedAnswer(input).setValuesForTransaction!;
    const layer = `preview ${uuid()}`;
    const fragment = { fragment: TRANSACTION_TAG_VALUES_FRAGMENT, fragmentName: "TransactionTagValuesFragment" };
    cache.batch({
      optimistic: layer,
      update: (layered) =>
        layered.writeFragment({ ...fragment, data: transaction!, id: dataIdFromObject(transaction!) }),
    });
    return () => cache.removeOptimistic(layer);
  } catch {
    return () => {};
  }
}

type Options = Parameters<typeof useMutation<SetValuesForTransactionMutation, SetValuesForTransactionInput>>[1];

/** Fills in custom fields of a purchase. Every screen shows the new values at once, and the old ones if they are refused. */
export function useSetValuesForTransaction(options?: Options) {
  return useMutation(SET_VALUES_FOR_TRANSACTION, {
    ...options,
    optimisticResponse({ input }, { IGNORE }) {
      try {
        return expectedAnswer(input);
      } catch {
        return IGNORE as never; // what isn't known here is shown once the backend has told it
      }
    },
  });
}
