/*
 * Sends a list's page and a change together and notes in which order their answers arrive. The
 * backend answers both at once, so any delay comes from the link alone.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache } from "@apollo/client";
import { of } from "rxjs";
import { expect, test } from "vitest";
import { framePerPageLink } from "./framePerPageLink";

test("what somebody has changed isn't undone by a page that came before", async () => {
  const backend = new ApolloLink(({ operationName }) => of({ data: { name: operationName } } as ApolloLink.Result));
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    link: framePerPageLink.concat(backend),
    defaultOptions: { query: { errorPolicy: "none" }, watchQuery: { errorPolicy: "none" } },
  });
  const arrived: unknown[] = [];
  const note = ({ data }: { data?: unknown }) => arrived.push((data as { name: string }).name);
  await Promise.all([
    client.query({ query: gql`query Page { name }`, context: { rows: {} }, fetchPolicy: "no-cache" }).then(note),
    client.mutate({ mutation: gql`mutation Change { name }`, fetchPolicy: "no-cache" }).then(note),
  ]);
  expect(arrived).toEqual(["Page", "Change"]);
});
