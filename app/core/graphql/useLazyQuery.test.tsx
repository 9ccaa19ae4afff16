/*
 * Checks the promise that a lazy query's function gives its caller, not what the hook renders.
 * `Screen` shows nothing and hands `find` out through `onReady`; `openScreen` signs in, renders it
 * and waits for that function, so that the tests can ask directly: twice at once, across an
 * unmount, and across a stop of the client.
 */
import { useEffect } from "react";
import { expect, test } from "vitest";
import { getOstrelClient } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { render } from "~/testing/render";
import { gql } from "./gql";
import { useLazyQuery } from "./useLazyQuery";

const LAZY_QUERY_TEST_QUERY = gql<"LazyQueryTestQuery">`
  query LazyQueryTestQuery($searchText: String) {
    currentUser {
      id
      company {
        id
        users(search: $searchText, first: 1) {
          edges {
            node {
              id
              displayName
            }
          }
        }
      }
    }
  }
`;

type Find = (name: string) => Promise<string | null | undefined>;

function Screen({ onReady }: { onReady(find: Find): void }) {
  const [run] = useLazyQuery(LAZY_QUERY_TEST_QUERY);
  useEffect(() => {
    onReady(async (searchText) => {
      const { data, error } = await run({ variables: { searchText } });
      return error?.message ?? data?.currentUser?.company?.users?.edges[0]?.node?.displayName;
    });
  }, []);
  return null;
}

async function openScreen() {
  await openSignedInPhone();
  let unmount = () => {};
  const find = await new Promise<Find>((resolve) => {
    ({ unmount } = render(<Screen onReady={resolve} />));
  });
  return { find, unmount };
}

test("every question is answered, whatever overtakes it", async () => {
  const { find, unmount } = await openScreen();
  // Both calls go through the one `run` before either is awaited, so the second overtakes the
  // first.
  const answers = Promise.all([find("castellan"), find("mina")]);
  expect(await answers).toEqual(["Noah Castellan", "Mina Osei"]);
  const late = find("marcus");
  unmount();
  expect(await late).toBe("Marcus Feld");
});

test("a stop of all requests is told as a failure", async () => {
  const { find } = await openScreen();
  const stopped = find("mina");
  getOstrelClient().stop();
  // `run` catches the client's rejection and returns it as an error, whose message `find` gives in
  // place of a name.
  expect(await stopped).toMatch(/^Network error: /);
});
