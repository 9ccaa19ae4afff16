/*
 * Sends answers with errors through incompleteAnswerLink and checks what a reader gets afterwards.
 * What is known beforehand comes from writeQuery into a real InMemoryCache, or from an earlier
 * answer that rowsLink has kept. A small link in the backend's place then brings nulls together
 * with the paths of their errors, and the link under test fills them in before the client stores
 * the answer. The records carry no __typename, so the cache can't identify them by itself unless a
 * test sets dataIdFromObject.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from "@apollo/client";
import { parse } from "graphql";
import { of } from "rxjs";
import { expect, onTestFinished, test } from "vitest";
import { incompleteAnswerLink } from "./incompleteAnswerLink";
import { forgetRows, type RowsContext, rowsLink } from "./rowsLink";

const query = parse("query Me { me { id name toDo { title } } }");
const me = (id: string, name: string | null, toDo: { title: string }[] | null) => ({ me: { id, name, toDo } });
/**
 * With "none" the query would reject at the first error, and nothing of the completed answer would
 * reach the cache.
 */
const defaultOptions = { query: { errorPolicy: "ignore" }, watchQuery: { errorPolicy: "ignore" } } as const;
const toDo = [{ title: "Approve Ben's lunch" }];
const failureOn = (...path: (string | number)[]) => ({ message: "lost", path });

// An error's path may end below the null, as in the second and fourth rows: filling in stops at
// the null and puts back all that was known there. A null without an error is true, so Ada's name
// goes in the third row. Ben never gets Ada's to-dos, since the ids differ. In the sixth row only
// an id is left, which tells nothing: the data becomes null and the cache stays as it was. A
// refusal in the last row lets the null through.
test.each([
  { answer: me("ada", "Ada Q.", null), path: ["me", "toDo"], read: me("ada", "Ada Q.", toDo) },
  { answer: me("ada", "Ada Q.", null), path: ["me", "toDo", 0, "title"], read: me("ada", "Ada Q.", toDo) },
  { answer: me("ada", null, null), path: ["me", "toDo"], read: me("ada", null, toDo) },
  { answer: { me: null }, path: ["me", "name"], read: me("ada", "Ada", toDo) },
  { answer: me("ben", "Ben", null), path: ["me", "toDo"], read: me("ben", "Ben", null) },
  { answer: me("ben", null, null), path: ["me"], read: me("ada", "Ada", toDo) },
  { answer: me("ada", "Ada Q.", null), path: ["me", "toDo"], message: "not_found", read: me("ada", "Ada Q.", null) },
])("after a failure on $path, $answer.me leaves $read.me", async ({ answer, path, message = "lost", read }) => {
  const errors = [{ message, path }];
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: answer, errors }))),
  });
  client.writeQuery({ query, data: me("ada", "Ada", toDo) });
  // The cache could answer this query in full, so the default policy would never get as far as the
  // link.
  await client.query({ query, fetchPolicy: "network-only" });
  expect(client.readQuery({ query })).toEqual(read);
});

test("what only another query has brought stays, too", async () => {
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(
      new ApolloLink(() =>
        of({ data: me("ada", "Ada Q.", null), errors: [{ message: "lost", path: ["me", "toDo"] }] }),
      ),
    ),
  });
  const toDoQuery = parse("query ToDo { me { id toDo { title } } }");
  client.writeQuery({ query: toDoQuery, data: { me: { id: "ada", toDo } } });
  // The cache lacks the name, so this goes to the backend even without a fetch policy. The link
  // reads the cache with partial data allowed and finds the to-dos there.
  await client.query({ query });
  expect(client.readQuery({ query: toDoQuery })).toEqual({ me: { id: "ada", toDo } });
});

test("what is known in part never stands for the whole, and stays", async () => {
  const answer = { me: null, today: "Monday" };
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(
      new ApolloLink(() => of({ data: answer, errors: [{ message: "lost", path: ["me"] }] })),
    ),
  });
  const nameQuery = parse("query Name { me { id name } }");
  client.writeQuery({ query: nameQuery, data: { me: { id: "ada", name: "Ada" } } });
  const { data } = await client.query({ query: parse("query All { me { id name toDo { title } } today }") });
  expect(data).toEqual({ today: "Monday" });
  expect(client.readQuery({ query: nameQuery })).toEqual({ me: { id: "ada", name: "Ada" } });
});

test("a row keeps what is known of it, wherever it stands by now", async () => {
  const rowsQuery = parse("query Cards { cards { edges { node { id funds } } } }");
  const cards = (...rows: [id: string, funds: number | null][]) => ({
    cards: { edges: rows.map(([id, funds]) => ({ node: { id, funds } })) },
  });
  // The paths count rows by their place in the new answer, not in the cached one.
  const errors = [0, 1].map((row) => ({ message: "lost", path: ["cards", "edges", row, "node", "funds"] }));
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: cards(["new", null], ["visa", null]), errors }))),
  });
  client.writeQuery({ query: rowsQuery, data: cards(["visa", 5], ["debit", 7]) });
  await client.query({ query: rowsQuery, fetchPolicy: "network-only" });
  // Visa has moved from place 0 to place 1 and is found by the id in its node, so it gets its own
  // 5 and not debit's 7. Nothing is known of "new", whose null stays.
  expect(client.readQuery({ query: rowsQuery })).toEqual(cards(["new", null], ["visa", 5]));
});

test("a number is unknown, not none, until somebody has told it, by whichever answer", async () => {
  const people = ["ada", "ben", "cleo"].map((id) => ({ id, name: id, balance: null })); // Cleo has none
  const errors = [0, 1].map((row) => ({ message: "lost", path: ["people", row, "balance"] }));
  // Lets the cache identify a record by its id alone, so that Ada in "people" is the same record
  // as in "me".
  const client = new ApolloClient({
    cache: new InMemoryCache({ dataIdFromObject: ({ id }) => id as string }),
    defaultOptions,
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: { people }, errors }))),
  });
  client.writeQuery({ query: parse("{ me { id balance } }"), data: { me: { id: "ada", balance: 7 } } });
  const { data } = await client.query({ query: parse("{ people { id name balance } }") });
  const read = (data as { people: { balance: number | null }[] }).people.map(({ balance }) => balance);
  // Ada's 7 comes from the record that the "me" query has stored. Ben's balance failed and was
  // never told, so it is NaN. Cleo's null has no error and stays.
  expect(read).toEqual([7, Number.NaN, null]);
});

// In the first case the type stands in for the id: B was at place 1 and is now at place 0, and
// still gets its 2. In the second there is neither id nor type, so the row is taken to have stayed
// at its place.
test.each([
  {
    known: [
      { type: "A", count: 1 },
      { type: "B", count: 2 },
    ],
    lost: [{ type: "B", count: null }],
    path: [0, "count"],
  },
  { known: [{ title: "B", count: 2 }], lost: [{ title: "B", count: null }], path: [0, "count"] },
])("a row without an id keeps what is known of it: $lost", async ({ known, lost, path }) => {
  const errors = [{ message: "lost", path: ["toDo", ...path] }];
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: { toDo: lost }, errors }))),
  });
  // Asks for just the fields that the case's rows have, such as "type count".
  const toDoQuery = parse(`{ toDo { ${Object.keys(lost[0]!).join(" ")} } }`);
  client.writeQuery({ query: toDoQuery, data: { toDo: known } });
  await client.query({ query: toDoQuery, fetchPolicy: "network-only" });
  // The lost row is the last of the known ones in both cases, and a known row that the answer no
  // longer has must not come back.
  expect(client.readQuery({ query: toDoQuery })).toEqual({ toDo: known.slice(-1) });
});

test("a row that is lost as a whole stays", async () => {
  const rowsQuery = parse("{ cards { edges { node { id name } } } }");
  // A null name gives an edge whose node is null, as if the backend had lost the row.
  const cards = (...names: (string | null)[]) => ({
    cards: { edges: names.map((name) => ({ node: name && { id: name, name } })) },
  });
  const errors = [{ message: "lost", path: ["cards", "edges", 1, "node"] }];
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: cards("visa", null), errors }))),
  });
  client.writeQuery({ query: rowsQuery, data: cards("visa", "debit") });
  await client.query({ query: rowsQuery, fetchPolicy: "network-only" });
  // The lost edge has no id to search by. Debit stood at place 1 and appears nowhere else in the
  // new answer, so it is put back there.
  expect(client.readQuery({ query: rowsQuery })).toEqual(cards("visa", "debit"));
});

test("a refreshed list keeps a lost part of its rows, and a page that asks for more of it doesn't take it for the whole", async () => {
  // The rows live in a map of the module and would otherwise reach the tests that follow.
  onTestFinished(forgetRows);
  const cell = "id amount budget { id name }";
  const list = parse(`{ bought { ${cell} } }`);
  const rows: RowsContext["rows"] = { document: list, rowsIn: (data) => (data as { bought: { id: string }[] }).bought };
  const known = { id: "lunch", amount: 7, budget: { id: "trips", name: "Trips" } };
  const lost = { id: "lunch", amount: null, budget: null };
  // Answered in this order, one for each call of ask.
  const answers: ApolloLink.Result[] = [
    { data: { bought: [known] } },
    { data: { bought: [lost] }, errors: ["amount", "budget"].map((field) => failureOn("bought", 0, field)) },
    { data: { lunch: lost }, errors: ["amount", "budget"].map((field) => failureOn("lunch", field)) },
  ];
  const backend = new ApolloLink(() => of(answers.shift()!));
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    defaultOptions,
    link: ApolloLink.from([rowsLink, incompleteAnswerLink, backend]),
  });
  // Nothing is read from the cache or written to it, so what is filled in can only come from the
  // rows.
  const ask = (query: typeof list, context = {}) => client.query({ query, context, fetchPolicy: "no-cache" });
  await ask(list, { rows });
  expect((await ask(list, { rows })).data).toEqual({ bought: [known] });
  const page = parse("{ lunch { id amount budget { id name limit } } }");
  // The amount is a plain value and is taken from the row. The row's budget has no limit, which
  // this page asks for, so an object isn't taken over outside the list and the null stays.
  expect((await ask(page)).data).toEqual({ lunch: { ...known, budget: null } });
});
