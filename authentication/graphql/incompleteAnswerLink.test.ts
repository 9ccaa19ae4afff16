import { ApolloClient, ApolloLink, InMemoryCache } from "@apollo/client";
import { parse } from "graphql";
import { of } from "rxjs";
import { expect, test } from "vitest";
import { incompleteAnswerLink } from "./incompleteAnswerLink";

const query = parse("query Me { me { id name toDo { title } } }");
const me = (id: string, name: string | null, toDo: { title: string }[] | null) => ({ me: { id, name, toDo } });
const toDo = [{ title: "Approve Ben's lunch" }];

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
    defaultOptions: { query: { errorPolicy: "ignore" }, watchQuery: { errorPolicy: "ignore" } },
    link: incompleteAnswerLink.concat(new ApolloLink(() => of({ data: answer, errors }))),
  });
  client.writeQuery({ query, data: me("ada", "Ada", toDo) });
  await client.query({ query, fetchPolicy: "network-only" });
  expect(client.readQuery({ query })).toEqual(read);
});
