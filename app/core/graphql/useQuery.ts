import type { ObservableQuery, OperationVariables, TypedDocumentNode } from "@apollo/client";
import { useQuery as useClientQuery } from "@apollo/client/react";
import { isEqual } from "es-toolkit";
import { use, useEffect, useMemo } from "react";
import { SightContext } from "~/platform/sight";
import { useFeatureAPM } from "../APMProvider";
import { keepFresh } from "./freshness";
import { askedPolicy, type ClientResult, type FetchMore, type QueryResult, useQueryResult } from "./queryResult";
import { countRowsBy, reload } from "./reload";
import { useClient } from "./useClient";

type QueryOptions<Data, Variables extends OperationVariables> = Partial<useClientQuery.Options<Data, Variables>> & {
  /** Leaves it as it has come: somebody fills it in, or swipes through it. */
  isLoadedOnce?: boolean;
};

/**
 * Loads a screen's data, and keeps it fresh (`keepFresh`). GraphQL errors are dropped, and what came with them is shown,
 * unless another policy is asked for.
 */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { isLoadedOnce, ...options }: QueryOptions<Data, Variables> = {},
): QueryResult<Data, Variables> & { reload(): Promise<unknown> } {
  const { featureName } = useFeatureAPM();
  const { errorPolicy = "ignore" } = options;
  const result = useWatchedQuery(document, {
    client: useClient(),
    notifyOnNetworkStatusChange: false,
    ...options,
    errorPolicy: askedPolicy(errorPolicy),
    context: { ...options.context, featureName },
  });
  const { observable } = result;
  const operations = useMemo(
    () => ({
      refetch: refetchOf(observable),
      fetchMore: fetchMoreOf(observable),
      reload: () => reload(observable as object as ObservableQuery),
    }),
    [observable],
  );
  const { isSeen } = use(SightContext);
  useEffect(() => {
    if (isLoadedOnce) return;
    const { data, loading } = observable.getCurrentResult();
    const hasFailed = () => !!observable.getCurrentResult().error;
    return keepFresh({ isSeen, reload: operations.reload, isFromCache: !!data && !loading, hasFailed });
  }, [isSeen, observable, operations, isLoadedOnce]);
  const shown = useQueryResult(
    document,
    useMemo(() => ({ ...result, ...operations }), [result, operations]),
    errorPolicy,
  );
  return useMemo(() => ({ ...shown, reload: operations.reload }), [shown, operations]);
}

/** The client derives its result's type from options written in place, which a wrapper doesn't have. */
const useWatchedQuery = useClientQuery as unknown as <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: object,
) => ClientResult<Data, Variables> & { observable: ObservableQuery<Data, Variables> };

/**
 * Asks the backend once more, also while an earlier request still waits: the client would wait along with it. A query
 * that is skipped lacks its variables, and is sent only with those given here.
 */
const refetchOf =
  <Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>) =>
  (variables?: Partial<Variables>) => {
    const { options } = query;
    if (options.fetchPolicy === "standby" && !variables) return Promise.resolve({});
    const { context } = options;
    options.context = { ...context, isRefresh: true };
    const answer = query.refetch(variables);
    options.context = context; // the request has its own copy
    return answer;
  };

/** Drops a page that arrives after the variables have changed: the client would add it to the new search's list. */
const fetchMoreOf =
  <Data, Variables extends OperationVariables>(query: ObservableQuery<Data, Variables>): FetchMore<Data, Variables> =>
  ({ variables, updateQuery, countRows }) => {
    if (countRows) countRowsBy(query, countRows);
    const asked = query.variables;
    return query.fetchMore({
      variables,
      updateQuery: (previous, page) =>
        isEqual(query.variables, asked) ? updateQuery(previous as Data, page as { fetchMoreResult: Data }) : previous,
    } as Parameters<typeof query.fetchMore>[0]);
  };
