import { ApolloLink } from "@apollo/client";
import { OperationTypeNode } from "graphql";
import { map } from "rxjs";
import { isRefusal } from "./graphQLErrors";

type Value = unknown;
type Fields = Record<string, Value>;

const isObject = (value: Value): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Tells a row of a list from the others, which may have moved since. */
const idOf = (row: Value): Value => (isObject(row) ? (row.id ?? idOf(row.node)) : undefined);

/** The value with what is known in place of the null that an error has left on its path. */
function completed(value: Value, known: Value, [key, ...inner]: readonly (string | number)[]): Value {
  if (value === null) return known ?? null; // also further up than the error, where nothing may be null
  if (typeof key === "number" && Array.isArray(value) && Array.isArray(known)) {
    const id = idOf(value[key]);
    const knownRow = id && known.find((row) => idOf(row) === id);
    return knownRow ? value.with(key, completed(value[key], knownRow, inner)) : value;
  }
  if (key === undefined || !isObject(value) || !isObject(known) || value.id !== known.id) return value;
  return { ...value, [key]: completed(value[key], known[key], inner) };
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
      const known = client.readQuery<Fields>({ query, variables, returnPartialData: true });
      const failures = errors.filter(({ message }) => !isRefusal(message));
      const kept = failures.reduce<Value>((value, { path = [] }) => completed(value, known, path), data);
      return { ...result, data: tellsAnything(kept) ? (kept as Fields) : null };
    }),
  );
});
