import { type ApolloClient, ApolloLink, type OperationVariables } from "@apollo/client";
import { parse } from "graphql";
import { firstValueFrom, of } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createSearchDebounceLink } from "./searchDebounceLink";

const query = parse("query Search { search }");
const sent: OperationVariables[] = [];
let ask: (variables: OperationVariables) => Promise<unknown>;

beforeEach(() => {
  vi.useFakeTimers();
  sent.length = 0;
  const server = new ApolloLink(({ variables }) => {
    sent.push(variables);
    return of({ data: variables });
  });
  const link = createSearchDebounceLink().concat(server);
  ask = async (variables) => {
    const answer = ApolloLink.execute(link, { query, variables }, { client: {} as ApolloClient });
    return (await firstValueFrom(answer)).data;
  };
});

afterEach(() => void vi.useRealTimers());

test.each([
  ["searchText", (searchText: string) => ({ searchText })],
  ["search", (search: string) => ({ search })],
  ["a filter", (search: string) => ({ filter: { search, status: "PAID" } })],
  ["filters", (search: string) => ({ filters: { search } })],
])("what is typed into %s is sent once, and all its callers get the last one's answer", async (_, asked) => {
  const answers = [ask(asked("t"))];
  await vi.advanceTimersByTimeAsync(100);
  answers.push(ask(asked("ta")));
  await vi.advanceTimersByTimeAsync(299);
  expect(sent).toEqual([]);
  answers.push(ask(asked("taxi")));
  await vi.advanceTimersByTimeAsync(300);
  expect(await Promise.all(answers)).toEqual(Array(3).fill(asked("taxi")));
  expect(sent).toEqual([asked("taxi")]);
});

test("lists that search for different things wait beside each other, and nothing else waits", async () => {
  const answers = [ask({ searchText: "taxi", budgetId: "a" }), ask({ searchText: "taxi", budgetId: "b" })];
  await ask({ searchText: "", budgetId: "c" });
  expect(sent).toMatchObject([{ budgetId: "c" }]);
  await vi.advanceTimersByTimeAsync(300);
  expect(await Promise.all(answers)).toMatchObject([{ budgetId: "a" }, { budgetId: "b" }]);
});
