import type { ObservableQuery, OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from "@apollo/client";
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { useQuery as useClientQuery } from "@apollo/client/react";
import { isEqual } from "es-toolkit";
import { createElement, type ReactElement, use, useEffect, useMemo, useState } from "react";
import { SightContext } from "~/platform/sight";
import { useFeatureAPM } from "../APMProvider";
import { InsteadOfData, type OwnWords } from "../errorViews/InsteadOfData";
import { keepFresh, onRefusal } from "./freshness";
import { lacksNeeded } from "./lostParts";
import { askedPolicy, type ClientResult, type FetchMore, type QueryResult, useQueryResult } from "./queryResult";
import { RequestError } from "./RequestError";
import { countRowsBy, reload, reloadIfGone } from "./reload";
import { useClient } from "./useClient";

/** Why a query doesn't show what is known and ask again. */
interface Exceptions {
  /** Somebody decides by it, as before money moves: shows nothing that the backend hasn't just said. */
  mustBeCurrent?: boolean;
  /** Many components ask for it, and all know it since the start: asks only for what is missing. */
  changesRarely?: boolean;
  /** Leaves it as it has come, unless it is gone: somebody fills it in, or swipes through it. */
  isLoadedOnce?: boolean;
}

function policyFor({ mustBeCurrent, changesRarely, isLoadedOnce }: Exceptions): WatchQueryFetchPolicy {
  if (mustBeCurrent) return "network-only";
  if (isLoadedOnce) return "no-cache"; // nor do other answers change it
  return changesRarely ? "cache-first" : "cache-and-network";
}

export type QueryOptions<Data, Variables extends OperationVariables> = Exceptions & {
  /**
   * What the screen would call "$0.00" or "none" if it were missing: names of fields, or the ends of their paths. Where the
   * backend has failed to bring one of them, there is no `data`, but `instead`. A list that comes in pages and a record's
   * own `amount` needn't be named.
   */
  needs?: readonly string[];
} & Partial<useClientQuery.Options<Data, Variables>>;

type WatchedResult<Data, Variables extends OperationVariables> = QueryResult<Data, Variables> & {
  reload(): Promise<unknown>;
  /** What to show in place of what is missing: that it is on its way, has failed, or isn't for this person. */
  instead: ReactElement<OwnWords>;
};

/**
 * Loads a screen's data, and keeps it fresh (`keepFresh`). What is known already is shown until the answer comes. GraphQL
 * errors are dropped, and what came with them is shown, unless another policy is asked for.
 */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { isLoadedOnce, mustBeCurrent, changesRarely, needs = [], ...options }: QueryOptions<Data, Variables> = {},
): WatchedResult<Data, Variables> {
  const { featureName } = useFeatureAPM();
  const { errorPolicy = "ignore", fetchPolicy = policyFor({ mustBeCurrent, changesRarely, isLoadedOnce }) } = options;
  const result = useWatchedQuery(document, {
    client: useClient(),
    notifyOnNetworkStatusChange: false,
    ...options,
    fetchPolicy,
    errorPolicy: askedPolicy(errorPolicy),
    context: { ...options.context, featureName },
  });
  const { observable, client, variables } = result;
  // Whatever reaches the cache later takes an error away, and leaves the gap: that lasts until an answer without one.
  const [former, setFormer] = useState<{ failure: Error; variables: Variables }>();
  const latestFailure = CombinedGraphQLErrors.is(result.error) ? result.error : undefined;
  const failure = latestFailure ?? (isEqual(former?.variables, variables) ? former?.failure : undefined);
  useEffect(() => {
    if (latestFailure) setFormer({ failure: latestFailure, variables });
  }, [latestFailure, variables]);
  const operations = useMemo(() => {
    const noting = <Answer>(asked: Promise<Answer>) =>
      asked.finally(() => observable.getCurrentResult().error || setFormer(undefined));
    const refetch = refetchOf(observable);
    return {
      refetch: (variables?: Partial<Variables>) => noting(refetch(variables)),
      fetchMore: fetchMoreOf(observable),
      reload: () => noting(reload(observable as object as ObservableQuery)),
    };
  }, [observable]);
  const { isSeen } = use(SightContext);
  useEffect(() => {
    if (isLoadedOnce) return onRefusal(() => void reloadIfGone(observable as object as ObservableQuery, client));
    const { data, loading } = observable.getCurrentResult();
    const hasFailed = () => !!observable.getCurrentResult().error;
    return keepFresh({ isSeen, reload: operations.reload, isFromCache: !!data && !loading, hasFailed });
  }, [isSeen, observable, client, operations, isLoadedOnce]);
  const shown = useQueryResult(
    document,
    useMemo(() => ({ ...result, ...operations }), [result, operations]),
    errorPolicy,
  );
  const isWaiting = result.loading || !!options.skip;
  const isUseless = lacksNeeded(document, shown.data, failure, needs);
  const cause = isUseless ? failure : result.error;
  return useMemo(() => {
    const error = cause && RequestError.from(cause);
    const instead = createElement(InsteadOfData, { isWaiting, error, refetch: operations.refetch });
    return { ...shown, ...(isUseless && { data: undefined, error }), reload: operations.reload, instead };
  }, [shown, operations, cause, isWaiting, isUseless]);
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
      errorPolicy: "all", // one name or amount that has failed takes no page away
      updateQuery: (previous, page) =>
        isEqual(query.variables, asked) ? updateQuery(previous as Data, page as { fetchMoreResult: Data }) : previous,
    } as Parameters<typeof query.fetchMore>[0]);
  };
