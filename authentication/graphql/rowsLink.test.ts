/*
 * Sends answers through rowsLink and checks what it then knows of a row. An answer asked with
 * inList brings rows into the module's map; one without that context can only change rows already
 * there. Since the map is shared by all clients, ask can make a new one for each answer.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from "@apollo/client";
import { type DocumentNode, parse } from "graphql";
import { of } from "rxjs";
import { afterEach, expect, test, vi } from "vitest";
import { forgetRows, latestRow, onRowChange, type RowsContext, rowsLink } from "./rowsLink";

// The map outlives a test. Listeners aren't cleared with it, so a test has to stop its own.
afterEach(forgetRows);

const list = parse("{ list }");
const page = parse("{ list { id name } }");
const news = parse("{ plant { id } }");

const defaultOptions = { query: { errorPolicy: "none" }, watchQuery: { errorPolicy: "none" } } as const;

/** A client whose backend answers this. */
function ask(query: DocumentNode, data: object, context?: RowsContext) {
  const backend = new ApolloLink(() => of({ data } as ApolloLink.Result));
  const client = new ApolloClient({ cache: new InMemoryCache(), link: rowsLink.concat(backend), defaultOptions });
  return client.query({ query, context, fetchPolicy: "no-cache" });
}

/**
 * The link sends this document in place of the query that was asked, and takes the rows from where
 * rowsIn finds them.
 */
const inList: RowsContext = { rows: { document: page, rowsIn: (data) => (data as { list: { id: string }[] }).list } };

test("a row takes over what any other answer tells of it, and is told of nothing else", async () => {
  const fern = { id: "fern", name: "Fern", tags: [{ id: "a", note: "dry", kind: "NOTE" }] };
  await ask(list, { list: [fern, { id: "ivy", name: "Ivy" }] }, inList);
  const changes = vi.fn();
  const stop = onRowChange("fern", changes);
  const ivy = latestRow("ivy");

  // The fern is found although it lies inside a garden without an id. Its tag is matched by id, so
  // the note changes and the kind stays. No list has brought the moss, so it isn't kept.
  await ask(news, { garden: { plant: { id: "fern", tags: [{ id: "a", note: "wet" }] }, other: { id: "moss" } } });
  expect(latestRow("fern")).toEqual({ id: "fern", name: "Fern", tags: [{ id: "a", note: "wet", kind: "NOTE" }] });
  // The very same object, so whoever compares by identity sees no change.
  expect(latestRow("ivy")).toBe(ivy);
  expect(latestRow("moss")).toBeUndefined();
  // Tells nothing new: the known row is kept as it is, and no listener is called.
  await ask(list, { list: [{ ...fern, tags: [{ id: "a", note: "wet", kind: "NOTE" }] }] }, inList);
  expect(changes).toHaveBeenCalledOnce();

  stop();
  await ask(news, { plant: { id: "fern", name: "Fred" } });
  expect(changes).toHaveBeenCalledOnce();
});

test("a number that the backend has failed to tell takes none away", async () => {
  await ask(list, { list: [{ id: "fern", leaves: 7, pots: Number.NaN }] }, inList);
  await ask(list, { list: [{ id: "fern", leaves: Number.NaN, pots: 1 }] }, inList);
  // The second answer's NaN leaves the 7 leaves alone, while a real number replaces the NaN of the
  // pots.
  expect(latestRow("fern")).toEqual({ id: "fern", leaves: 7, pots: 1 });
});
