import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { useLazyQuery as useClientLazyQuery } from "@apollo/client/react";
import { useCallback } from "react";
import { askedPolicy, type ClientResult, type QueryResult, shownError, useQueryResult } from "./queryResult";
import type { RequestError } from "./RequestError";

type Run<Data, Variables> = (options?: {
  variables?: Variables;
  context?: object;
}) => Promise<{ data?: Data; error?: RequestError }>;

/** Like `useQuery`, but sends nothing before the returned function is called. */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: useClientLazyQuery.Options<Data, Variables> = {},
): [run: Run<Data, Variables>, result: QueryResult<Data, Variables>] {
  const { errorPolicy = "ignore" } = options;
  const [execute, result] = useClientLazyQuery(document, { ...options, errorPolicy: askedPolicy(errorPolicy) });
  const run: Run<Data, Variables> = useCallback(
    async (request) => {
      const { data, error } = await (execute as unknown as Run<Data, Variables>)(request);
      return { data, error: shownError(error, errorPolicy) };
    },
    [execute, errorPolicy],
  );
  return [run, useQueryResult(document, result as unknown as ClientResult<Data, Variables>, errorPolicy)];
}
