import { ApolloLink } from "@apollo/client";
import type { MissingTree } from "@apollo/client/cache";
import { OperationTypeNode } from "graphql";
import { map } from "rxjs";
import { isRefusal } from "./graphQLErrors";

type Value = unknown;
type Fields = Record<string, Value>;

const isObject = (value: Value): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Tells a row of a list from the others, which may have moved since. */
const idOf = (row: Value): Value => (isObject(row) ? (row.id ?? idOf(row.node)) : undefined);

/** What of an answer the cache lacks. */
type Gaps = MissingTree | undefined;

const gapsAt = (gaps: Gaps, key: string | number): Gaps => (typeof gaps === "object" ? gaps[key] : undefined);

/**
 * The value with what is known in place of the null that an error has left on its path. Of what is known in part, the rest
 * would look as if there were none: it is left out, and the cache keeps its part.
 */
function completed(value: Value, known: Value, gaps: Gaps, [key, ...inner]: readonly (string | number)[]): Value {
  // Also further up than the error, where nothing may be null.
  if (value === null) return typeof gaps === "object" ? undefined : (known ?? null);
  if (typeof key === "number" && Array.isArray(value) && Array.isArray(known)) {
    const id = idOf(value[key]);
    const place = id ? known.findIndex((row) => idOf(row) === id) : -1;
    return place < 0 ? value : value.with(key, completed(value[key], known[place], gapsAt(gaps, place), inner));
  }
  if (key === undefined || !isObject(value) || !isObject(known) || value.id !== known.id) return value;
  return { ...value, [key]: completed(value[key], known[key], gapsAt(gaps, key), inner) };
}

const names = ["__typename", "id"];

/** Whether a screen could show anything of it. */
const tellsAnything = (value: Value): boolean =>
  isObject(value)
    ? Object.entries(value).some(([name, field]) => !names.includes(name) && tellsAnything(field))
    : value != null;

/**
 * Where something failed, a query's answer has null, as where there is nothing. So that the cache never takes one for
 * the other, what is known already stays, and an answer that then tells nothing at all is a failure. What is refused is
 * gone: there the null is true.
 */
export const incompleteAnswerLink = new ApolloLink((operation, forward) => {
  const { operationType, client, query, variables } = operation;
  if (operationType !== OperationTypeNode.QUERY) return forward(operation);
  return forward(operation).pipe(
    map((result) => {
      const { errors, data } = result as ApolloLink.Result<Fields>;
      if (!errors?.length || !data) return result;
      const { result: known, missing } = client.cache.diff<Fields>({
        query,
        variables,
        returnPartialData: true,
        optimistic: false,
      });
      const failures = errors.filter(({ message }) => !isRefusal(message));
      const kept = failures.reduce<Value>(
        (value, { path = [] }) => completed(value, known, missing?.missing, path),
        data,
      );
      return { ...result, data: tellsAnything(kept) ? (kept as Fields) : null };
    }),
  );
});
