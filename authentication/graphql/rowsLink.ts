import { ApolloLink } from "@apollo/client";
import { isPlainObject } from "es-toolkit";
import type { DocumentNode } from "graphql";
import { tap } from "rxjs";

type Row = { readonly id: string };

/** In the context of a list whose rows the cache keeps as they come. */
export type RowsContext = {
  rows?: {
    /** What the backend is asked for them. */
    document: DocumentNode;
    rowsIn(data: unknown): readonly Row[];
  };
};

/** What is known now of every row that a list has brought since somebody signed in. */
const rows = new Map<string, Row>();
const listeners = new Map<string, Set<() => void>>();

export const latestRow = (id: string): Row | undefined => rows.get(id);

/** Calls back when something else becomes known of a row. Returns what ends that. */
export function onRowChange(id: string, callback: () => void): () => void {
  const ofRow = listeners.get(id) ?? new Set();
  listeners.set(id, ofRow.add(callback));
  return () => {
    ofRow.delete(callback);
    if (!ofRow.size) listeners.delete(id);
  };
}

export const forgetRows = () => rows.clear();

const isRecord = (value: unknown): value is Row => isPlainObject(value) && typeof value.id === "string";

/** What is known with the news laid over it, as the cache does it. Whatever the news don't change stays the same object. */
function updated(known: unknown, news: unknown): unknown {
  if (Number.isNaN(news)) return known ?? news; // the backend has failed to tell
  if (Array.isArray(news)) {
    if (!Array.isArray(known)) return news;
    const records = new Map(known.filter(isRecord).map((item) => [item.id, item]));
    const items = news.map((item) => (isRecord(item) ? updated(records.get(item.id), item) : item));
    return items.length === known.length && items.every((item, index) => item === known[index]) ? known : items;
  }
  if (!isPlainObject(news) || !isPlainObject(known) || news.id !== known.id) return news;
  const changes = Object.entries(news)
    .map(([name, value]) => [name, updated(known[name], value)] as const)
    .filter(([name, value]) => value !== known[name]);
  return changes.length ? { ...known, ...Object.fromEntries(changes) } : known;
}

function note(news: Row) {
  const known = rows.get(news.id);
  const row = updated(known, news) as Row;
  if (row === known) return;
  rows.set(row.id, row);
  for (const callback of [...(listeners.get(row.id) ?? [])]) callback();
}

/** Looks through an answer for rows that some list shows. */
function noteKnown(value: unknown): void {
  if (Array.isArray(value)) value.forEach(noteKnown);
  else if (isPlainObject(value)) {
    if (isRecord(value) && rows.has(value.id)) note(value);
    Object.values(value).forEach(noteKnown);
  }
}

/**
 * Keeps the rows of long lists out of the cache, which would take each of them apart into dozens of records: a slow phone
 * then stops for a moment at every page, and a list of thousands stops it for seconds. What any other answer tells of a
 * row reaches it all the same.
 */
export const rowsLink = new ApolloLink((operation, forward) => {
  const { rows: list } = operation.getContext() as RowsContext;
  if (!list) return forward(operation).pipe(tap(({ data }) => void (rows.size && noteKnown(data))));
  operation.query = operation.client.cache.transformDocument(list.document);
  return forward(operation).pipe(tap(({ data }) => list.rowsIn(data).forEach(note)));
});
