import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { useLazyQuery as useClientLazyQuery } from "@apollo/client/react";
import { useCallback } from "react";
import { askedPolicy, type ClientResult, type QueryResult, shownError, useQueryResult } from "./queryResult";
import { RequestError } from "./RequestError";
import { useClient } from "./useClient";

type Request<Variables> = { variables?: Variables; context?: object };
type Answer<Data> = Promise<{ data?: Data; error?: RequestError }>;
type Run<Data, Variables> = (request?: Request<Variables>) => Answer<Data>;
type Execute<Data, Variables> = (request?: Request<Variables>) => { retain(): Answer<Data> };

/**
 * Like `useQuery`, but sends nothing before the returned function is called. That one asks anew each time, never rejects,
 * and tells each caller their own answer, also when another call or the end of the screen has overtaken it.
 */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: useClientLazyQuery.Options<Data, Variables> = {},
): [run: Run<Data, Variables>, result: QueryResult<Data, Variables>] {
  const { errorPolicy = "ignore" } = options;
  const [execute, result] = useClientLazyQuery(document, {
    client: useClient(),
    fetchPolicy: "network-only",
    ...options,
    errorPolicy: askedPolicy(errorPolicy),
  });
  const run: Run<Data, Variables> = useCallback(
    async (request) => {
      try {
        const { data, error } = await (execute as unknown as Execute<Data, Variables>)(request).retain();
        return { data, error: shownError(error, errorPolicy, data) };
      } catch (error) {
        return { error: RequestError.from(error as Error) }; // all requests were stopped
      }
    },
    [execute, errorPolicy],
  );
  return [run, useQueryResult(document, result as unknown as ClientResult<Data, Variables>, errorPolicy)];
}
