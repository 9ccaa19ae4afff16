/*
 * Checks on a fake clock when createSearchDebounceLink passes operations on. The server link notes
 * the variables it gets in "sent" and answers with them, so a test sees both what went out and
 * whose answer came back. The tests move the clock by hand, as no real time passes for the link's
 * timers.
 */
import { type ApolloClient, ApolloLink, type OperationVariables } from "@apollo/client";
import { parse } from "graphql";
import { firstValueFrom, of, Subject } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createSearchDebounceLink } from "./searchDebounceLink";

const query = parse("query Search { search }");
const sent: OperationVariables[] = [];
let ask: (variables: OperationVariables) => { answer: Promise<unknown>; giveUp(): void };

beforeEach(() => {
  vi.useFakeTimers();
  sent.length = 0;
  const server = new ApolloLink(({ variables }) => {
    sent.push(variables);
    return of({ data: variables });
  });
  const link = createSearchDebounceLink().concat(server);
  ask = (variables) => {
    // The promise has to listen before the link runs, because a Subject doesn't repeat an answer
    // that came earlier.
    const answers = new Subject<ApolloLink.Result>();
    const answer = firstValueFrom(answers).then(({ data }) => data);
    const caller = ApolloLink.execute(link, { query, variables }, { client: {} as ApolloClient }).subscribe(answers);
    // Unsubscribing doesn't complete the Subject, so the promise of a caller who gave up stays
    // open and doesn't reject.
    return { answer, giveUp: () => caller.unsubscribe() };
  };
});

afterEach(() => void vi.useRealTimers());

test.each([
  ["searchText", (searchText: string) => ({ searchText })],
  ["search", (search: string) => ({ search })],
  ["a filter", (search: string) => ({ filter: { search, status: "PAID" } })],
  ["filters", (search: string) => ({ filters: { search } })],
])("what is typed into %s is sent at a pause, if somebody still waits for it", async (_, asked) => {
  // Asked at 0, 100 and 399 ms. "ta" alone would be due at 400, but "taxi" starts the wait again,
  // so nothing has gone out at 698 and both go at 699. "t" is never sent, since its caller left
  // before the pause.
  const givenUp = ask(asked("t"));
  await vi.advanceTimersByTimeAsync(100);
  const kept = ask(asked("ta"));
  await vi.advanceTimersByTimeAsync(299);
  givenUp.giveUp();
  const last = ask(asked("taxi"));
  await vi.advanceTimersByTimeAsync(299);
  expect(sent).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(await Promise.all([kept.answer, last.answer])).toEqual([asked("ta"), asked("taxi")]);
  expect(sent).toEqual([asked("ta"), asked("taxi")]);
});

test("lists that search for different things wait beside each other, and nothing else waits", async () => {
  const answers = [ask({ searchText: "taxi", budgetId: "a" }), ask({ searchText: "taxi", budgetId: "b" })];
  // The clock stands still here, so this would hang if an empty search had to wait.
  await ask({ searchText: "", budgetId: "c" }).answer;
  expect(sent).toMatchObject([{ budgetId: "c" }]);
  await vi.advanceTimersByTimeAsync(300);
  // The same text for two budgets: neither takes the other's place, and both are answered after
  // one pause.
  expect(await Promise.all(answers.map(({ answer }) => answer))).toMatchObject([{ budgetId: "a" }, { budgetId: "b" }]);
});
