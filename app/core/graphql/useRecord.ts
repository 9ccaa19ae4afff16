import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import type { FieldNode, OperationDefinitionNode } from "graphql";
import { cloneElement, useCallback } from "react";
import type { OwnWords } from "../errorViews/InsteadOfData";
import { type QueryOptions, useQuery } from "./useQuery";

type NameOf<Value> = Value extends { __typename: infer Name } ? Name : never;

/** What a query asks for by an id, which may be of any kind. */
type Node<Data> = { [Field in keyof Data]-?: "%other" extends NameOf<Data[Field]> ? Data[Field] : never }[keyof Data];

type RecordIn<Data, Kind> = Extract<Node<Data>, { __typename: Kind }>;

/**
 * One record by its id, of the kind that a screen is about. Without it, the screen shows `instead`: that it is on its way,
 * has failed and can be tried again, or is gone or somebody else's.
 */
export function useRecord<
  Data,
  Variables extends OperationVariables,
  Kind extends Exclude<NameOf<Node<Data>>, "%other">,
>(
  document: TypedDocumentNode<Data, Variables>,
  kind: Kind,
  { known, excuse, ...options }: QueryOptions<Data, Variables> & OwnWords & { variables: Variables },
) {
  const { instead, refetch, ...result } = useQuery<Data, Variables>(document, options as object);
  return {
    ...result,
    record: recordIn(document, kind, result.data),
    instead: cloneElement(instead, { known, excuse }),
    /** Brings the record as it is now. */
    refetch: useCallback(async () => {
      const { data, error } = await refetch();
      return { data: recordIn(document, kind, data), error };
    }, [refetch, document, kind]),
  };
}

function recordIn<Data, Kind>(document: TypedDocumentNode<Data, never>, kind: Kind, data: Data | undefined) {
  const { selections } = (document.definitions[0] as OperationDefinitionNode).selectionSet;
  const nodes = (selections as readonly FieldNode[]).filter(({ name }) => name.value === "node");
  const found = nodes.map(({ name, alias = name }) => data?.[alias.value as keyof Data]);
  return found.find((node) => (node as { __typename?: unknown } | undefined)?.__typename === kind) as
    | RecordIn<Data, Kind>
    | undefined;
}
