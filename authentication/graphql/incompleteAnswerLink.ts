import { type ApolloCache, ApolloLink, type StoreObject } from "@apollo/client";
import type { MissingTree } from "@apollo/client/cache";
import { OperationTypeNode } from "graphql";
import { map } from "rxjs";
import { numberFields } from "~/generated/contract";
import { isRefusal } from "./graphQLErrors";
import { latestRow, type RowsContext } from "./rowsLink";

type Value = unknown;
type Fields = Record<string, Value>;

const isObject = (value: Value): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Tells a row of a list from the others, which may have moved since. A kind of to-do has no id. */
const idOf = (row: Value): Value => (isObject(row) ? (row.id ?? row.type ?? idOf(row.node)) : undefined);

/** What of an answer the cache lacks. */
type Gaps = MissingTree | undefined;

const gapsAt = (gaps: Gaps, key: string | number): Gaps => (typeof gaps === "object" ? gaps[key] : undefined);

/** Without a field: of the whole record. */
type Told = (record: Value, field?: string) => Value;

/**
 * Finds what another answer has told of a record: the rest of this one may never have come before. What it told of the
 * records within may be a part of what is asked now, unless both have brought the same kind of list.
 */
function toldElsewhere(cache: ApolloCache, isList: boolean): Told {
  const records = cache.extract() as Record<string, Fields | undefined>; // a copy: one does for all that has failed
  return (record, field) => {
    const row = latestRow(String(idOf(record))) as Fields | undefined; // the cache has no part of it
    const ofRow = field ? row?.[field] : row;
    if (ofRow !== undefined && (isList || typeof ofRow !== "object")) return ofRow;
    const value = field && records[cache.identify(record as StoreObject) ?? ""]?.[field];
    return typeof value === "object" ? undefined : value;
  };
}

/** Where the row was before. One that nothing is told of has most likely not moved. */
function placeBefore(rows: readonly Value[], index: number, known: readonly Value[]): number {
  const id = idOf(rows[index]);
  if (id) return known.findIndex((row) => idOf(row) === id);
  const before = idOf(known[index]);
  return before && rows.some((row) => idOf(row) === before) ? -1 : index;
}

/**
 * The value with what is known in place of the null that an error has left on its path, or with NaN for a number of which
 * nothing is known: sums with it aren't known either, and all are written "–". Of what is known in part, the rest would look
 * as if there were none: it is left out, and the cache keeps its part.
 */
function completed(
  told: Told,
  value: Value,
  known: Value,
  gaps: Gaps,
  [key, ...inner]: readonly (string | number)[],
): Value {
  // Also further up than the error, where nothing may be null.
  if (value === null) return typeof gaps === "object" ? told(known) : (known ?? null);
  if (typeof key === "number" && Array.isArray(value)) {
    const place = Array.isArray(known) ? placeBefore(value, key, known) : -1;
    const row = (known as Value[] | undefined)?.[place];
    return value.with(key, completed(told, value[key], row, gapsAt(gaps, place), inner));
  }
  if (typeof key !== "string" || !isObject(value)) return value;
  const isSame = isObject(known) && value.id === known.id;
  const before = isSame ? known[key] : told(value, key);
  const isUnknownNumber = value[key] === null && before === undefined && numberFields.includes(key);
  const field = completed(told, value[key], before, isSame ? gapsAt(gaps, key) : undefined, inner);
  return { ...value, [key]: isUnknownNumber ? Number.NaN : field };
}

const names = ["__typename", "id"];

/** Whether a screen could show anything of it. */
const tellsAnything = (value: Value): boolean =>
  isObject(value)
    ? Object.entries(value).some(([name, field]) => !names.includes(name) && tellsAnything(field))
    : value != null && !Number.isNaN(value);

/**
 * Where something failed, a query's answer has null, as where there is nothing. So that the cache never takes one for
 * the other, what is known already stays, and an answer that then tells nothing at all is a failure. What is refused is
 * gone: there the null is true.
 */
export const incompleteAnswerLink = new ApolloLink((operation, forward) => {
  const { operationType, client, query, variables } = operation;
  const { rows } = operation.getContext() as RowsContext;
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
      const told = toldElsewhere(client.cache, !!rows);
      const failures = errors.filter(({ message }) => !isRefusal(message));
      const kept = failures.reduce<Value>(
        (value, { path = [] }) => completed(told, value, known, missing?.missing, path),
        data,
      );
      return { ...result, data: tellsAnything(kept) ? (kept as Fields) : null };
    }),
  );
});
