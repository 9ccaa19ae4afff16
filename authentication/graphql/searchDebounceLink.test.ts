import { type ApolloClient, ApolloLink } from "@apollo/client";
import { parse } from "graphql";
import { firstValueFrom, of } from "rxjs";
import { expect, test, vi } from "vitest";
import { createSearchDebounceLink } from "./searchDebounceLink";

const query = parse("query Search($searchText: String) { search(text: $searchText) }");

test("a burst of searches is sent once, and all its callers get the last one's answer", async () => {
  vi.useFakeTimers();
  const sent: string[] = [];
  const server = new ApolloLink(({ variables }) => {
    sent.push(variables.searchText);
    return of({ data: { found: variables.searchText } });
  });
  const link = createSearchDebounceLink().concat(server);
  const search = (searchText: string, useDebounce = true) =>
    firstValueFrom(
      ApolloLink.execute(
        link,
        { query, variables: { searchText }, context: { useDebounce } },
        { client: {} as ApolloClient },
      ),
    );

  const answers = [search("t")];
  await vi.advanceTimersByTimeAsync(100);
  answers.push(search("ta"));
  await vi.advanceTimersByTimeAsync(299);
  expect(sent).toEqual([]);
  answers.push(search("taxi"));
  await vi.advanceTimersByTimeAsync(300);
  expect(await Promise.all(answers)).toEqual(Array(3).fill({ data: { found: "taxi" } }));
  expect(sent).toEqual(["taxi"]);

  await Promise.all([search(""), search("now", false)]);
  expect(sent).toEqual(["taxi", "", "now"]);
  vi.useRealTimers();
});
