import type { ApolloClient, DocumentNode, ObservableQuery } from "@apollo/client";
import { isEqual } from "es-toolkit";
import { RequestError } from "./RequestError";

/** Tells how many rows of a paged list a query's result holds, or nothing where the list is missing. */
type RowCounter = (data: unknown) => number | undefined;

const rowCounters = new WeakMap<object, RowCounter>();

export const countRowsBy = (query: object, rowsIn: RowCounter) => void rowCounters.set(query, rowsIn);

/** How many rows the query asks for when it isn't told: the default of its `$first`. */
function pageSizeOf({ definitions }: DocumentNode): number | undefined {
  for (const definition of definitions) {
    if (definition.kind !== "OperationDefinition") continue;
    const first = definition.variableDefinitions?.find(({ variable }) => variable.name.value === "first");
    if (first?.defaultValue?.kind === "IntValue") return Number(first.defaultValue.value);
  }
}

/**
 * Loads a query anew. A list of several pages gets all its rows at once and keeps the old ones until then: beginning with
 * its first page again, it would take somebody away from where they are. Its query needs a `$first` with a default.
 * Promises whether an answer came.
 */
export async function reload(query: ObservableQuery): Promise<boolean> {
  const { variables, options } = query;
  if (options.fetchPolicy === "standby" || options.fetchPolicy === "cache-only") return true; // nobody asks for it
  const rowsIn = rowCounters.get(query) ?? (() => 0);
  const rows = rowsIn(query.getCurrentResult().data) ?? 0;
  const pageSize = pageSizeOf(query.query);
  try {
    if (!pageSize || rows <= pageSize) return !!(await query.refetch()).data;
    const { data } = await query.fetchMore({
      variables: { first: rows },
      errorPolicy: "all",
      updateQuery: (previous, { fetchMoreResult }) =>
        rowsIn(fetchMoreResult) !== undefined && isEqual(query.variables, variables)
          ? fetchMoreResult
          : (previous as typeof fetchMoreResult),
    });
    return rowsIn(data) !== undefined;
  } catch {
    return false; // what is there stays
  }
}

/** Leaves a query's answer as it has come, unless there is none any more. */
export async function reloadIfGone(query: ObservableQuery, client: ApolloClient): Promise<void> {
  if (query.options.fetchPolicy === "standby") return;
  const { context } = query.options; // names the rows of a list, without which its query isn't whole
  const question = { query: query.query, variables: query.variables, context };
  const { data, error } = await client
    .query({ ...question, fetchPolicy: "no-cache", errorPolicy: "all" })
    .catch((error: Error) => ({ data: undefined, error })); // all requests were stopped
  if (!data && error && RequestError.from(error).isRefusal) await reload(query);
}
