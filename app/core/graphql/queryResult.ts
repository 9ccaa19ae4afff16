import type { ApolloClient, ErrorPolicy, NetworkStatus, OperationVariables, TypedDocumentNode } from "@apollo/client";
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { isEqual } from "es-toolkit";
import { useMemo, useRef } from "react";
import { RequestError } from "./RequestError";

export interface QueryResult<Data, Variables extends OperationVariables> {
  data?: Data;
  /** What was there before the variables changed, for a screen that must not lose it while it waits. */
  previousData?: Data;
  loading: boolean;
  networkStatus: NetworkStatus;
  error?: RequestError;
  refetch(variables?: Partial<Variables>): Promise<{ data?: Data; error?: Error }>;
  fetchMore: FetchMore<Data, Variables>;
  client: ApolloClient;
}

export type FetchMore<Data, Variables extends OperationVariables> = (request: {
  variables: Partial<Variables>;
  updateQuery(previous: Data, page: { fetchMoreResult: Data }): Data;
  /** How many rows of a paged list a result holds, so that `reload` brings as many. */
  countRows?(data: unknown): number | undefined;
}) => Promise<unknown>;

/** A result as the client gives it. */
export type ClientResult<Data, Variables extends OperationVariables> = Omit<QueryResult<Data, Variables>, "error"> & {
  error?: Error;
  variables: Variables;
};

/**
 * Under "ignore" the client would also be silent about a lost connection, and about an answer without any data. So it is
 * asked for all errors, and those that came with data are dropped here.
 */
export const askedPolicy = (policy: ErrorPolicy): ErrorPolicy => (policy === "ignore" ? "all" : policy);

export function shownError(error: Error | undefined, policy: ErrorPolicy, data: unknown): RequestError | undefined {
  const isDropped = policy === "ignore" && data && CombinedGraphQLErrors.is(error);
  return error && !isDropped ? RequestError.from(error) : undefined;
}

/** The client's result with the errors that the policy shows, and with what was there before a failure. */
export function useQueryResult<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  result: ClientResult<Data, Variables>,
  policy: ErrorPolicy,
): QueryResult<Data, Variables> {
  const last = useRef<{ data: Data; variables: Variables }>(undefined);
  return useMemo(() => {
    const { variables } = result;
    if (result.data) last.current = { data: result.data, variables };
    // A failed refresh must not take away what was there before it, whether the cache has it or not. A refused one must.
    const kept = () =>
      knownData(document, result) ?? (isEqual(last.current?.variables, variables) ? last.current?.data : undefined);
    const hasFailed = result.error && !RequestError.from(result.error).isRefusal;
    const data = result.data ?? (hasFailed ? kept() : undefined);
    return { ...result, data, error: shownError(result.error, policy, data) };
  }, [document, result, policy]);
}

const knownData = <Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { client, variables }: ClientResult<Data, Variables>,
): Data | undefined => client.readQuery<Data, OperationVariables>({ query, variables }, true) ?? undefined;
