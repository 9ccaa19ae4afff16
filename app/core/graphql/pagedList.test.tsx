/*
 * Draws a small paged screen in a browser and checks how paging, refresh, search, coming back and
 * failure work together. The screen prints its row count, and the tests wait for that text between
 * steps, so that a scroll meets a list whose earlier page has already arrived. To make the backend
 * slow, changed or failing, a test swaps the implementation of the mocked fetch before the step
 * that should meet it, and puts the sandbox's own fetch back when a retry must succeed.
 */
import { useState } from "react";
import { Text, TextInput } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { getOstrelClient } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { PageFailed } from "~/lumbrel/src/lists/PagedList";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { List } from "~/platform/list/List";
import { closedGate } from "~/testing/gate";
import { gql } from "./gql";
import { usePagedConnectionApollo } from "./pagedConnection";
import { PAGE_INFO_FRAGMENT } from "./pageInfo";
import { usePullToRefreshApollo } from "./pullToRefresh";
import { useQuery } from "./useQuery";

/**
 * The default of four sets the counts below: 4, 8, 12. The ids matter too, since joining pages
 * drops an edge whose node id is already known.
 */
const PAGED_LIST_TEST_QUERY = gql<"PagedListTestQuery">`
  query PagedListTestQuery($searchText: String, $cursor: String, $first: Int = 4) {
    currentUser {
      id
      company {
        id
        users(search: $searchText, first: $first, after: $cursor) {
          edges {
            node {
              id
              displayName
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

type PeopleProps = { only?: string; skip?: boolean; fetchPolicy?: "no-cache" };

/** The company's people, four at a time; the screen has room for two or three. `only` leaves out all others. */
function People({ only = "", ...options }: PeopleProps) {
  const [searchText, setSearchText] = useState("");
  const { data, instead, refetch, fetchMore, reload } = useQuery(PAGED_LIST_TEST_QUERY, {
    variables: { searchText },
    ...options,
  });
  // Before an answer, or after one without the connection, the list is empty and the page info
  // undefined. A page asked for then waits until page info arrives.
  const { edges: all = [], pageInfo } = data?.currentUser?.company?.users ?? {};
  // A person without a name is dropped even when `only` is empty, because the optional call then
  // gives undefined.
  const edges = all.filter(({ node }) => node?.displayName?.includes(only));
  // The path starts below `data` and must match the query's selection, or no page could be joined.
  const [isFetching, fetchNextPage] = usePagedConnectionApollo("currentUser.company.users", pageInfo, fetchMore);
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  return (
    <>
      <TextInput aria-label="Search" value={searchText} onChangeText={setSearchText} />
      <Text onPress={onRefresh}>{refreshing ? "Refreshing" : "Refresh"}</Text>
      <Text onPress={reload}>Come back</Text>
      <Text>{isFetching ? "Loading" : `${edges.length} people`}</Text>
      <List
        data={edges}
        testID="people"
        keyExtractor={({ node }) => node?.id ?? ""}
        renderItem={renderPerson}
        expectedRowHeight={300}
        onEndReached={fetchNextPage}
        onEndReachedThreshold={0.1}
        ListEmptyComponent={instead}
        PageFailedComponent={PageFailed}
      />
    </>
  );
}

/**
 * The fixed height makes the list's length predictable: four rows take 1200 pixels, eight take
 * 2400.
 */
const renderPerson = ({ item }: { item: { node: { id: string; displayName: string | null } | null } }) => (
  <Text style={{ height: 300 }}>{item.node?.displayName}</Text>
);

type Phone = Awaited<ReturnType<typeof openSignedInPhone>>;

async function openPeople(prepare?: (phone: Phone) => void, props: PeopleProps = {}) {
  const phone = await openSignedInPhone();
  // Comes before the first render, so that a changed fetch already meets the screen's first
  // request.
  prepare?.(phone);
  renderThemed(<People {...props} />);
  return phone;
}

/**
 * Being exact keeps "Refresh" from matching "Refreshing", so waiting for it means waiting until
 * the refresh has settled.
 */
const shows = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible();

const scrollTo = (offset: number) => {
  page.getByTestId("people").element().scrollTop = offset;
};
/**
 * The browser cuts the offset down to the furthest one possible, so any large number reaches the
 * end.
 */
const scrollToEnd = () => scrollTo(99_999);

test("a list grows page by page, starts anew by a refresh, and finds what is searched for", async () => {
  await openPeople();
  await shows("Ada Quillen");
  await shows("4 people");
  scrollToEnd();
  await shows("8 people");
  scrollToEnd();
  await shows("12 people");
  // Left at the bottom, the shortened list would be at its end again and could ask for another
  // page before its four rows are seen.
  scrollTo(0);
  await page.getByText("Refresh").click();
  await shows("4 people");
  await page.getByLabelText("Search").fill("castellan");
  await shows("Noah Castellan");
  await shows("1 people");
});

test("whoever comes back to a long list finds their place in it, and what has changed there", async () => {
  const { sandbox } = await openPeople();
  await shows("4 people");
  scrollToEnd();
  await shows("8 people");
  scrollToEnd();
  await shows("12 people");
  // Takes the first user in the store's order whose name is on the page at this moment; `query`
  // gives null at once for the others.
  const last = sandbox.store
    .all("User")
    .find(({ displayName }) => page.getByText(displayName!, { exact: true }).query());
  const place = page.getByTestId("people").element().scrollTop;
  last!.displayName += " Jr.";
  await page.getByText("Come back").click();
  // "12 people" was there before the reload as well, so only the changed name proves that the new
  // answer has arrived.
  await shows(last!.displayName!);
  await shows("12 people");
  expect(page.getByTestId("people").element().scrollTop).toBe(place);
});

test("a list that begins anew while a page is on its way still grows", async () => {
  const { sandbox } = await openPeople();
  await shows("4 people");
  const gate = closedGate();
  scrollToEnd();
  await shows("8 people");
  vi.mocked(fetch).mockImplementation(async (...request) => {
    // Holds back only requests whose cursor is a string. A refresh begins without one and gets
    // through while the page waits.
    if (String(request[1]?.body).includes('"cursor":"')) await gate.opened;
    return sandbox.fetch(...request);
  });
  scrollToEnd();
  await shows("Loading");
  await page.getByText("Refresh").click();
  // Four rows of 300 make 1200, eight make 2400: below 1500 the list has begun anew.
  await vi.waitFor(() => expect(page.getByTestId("people").element().scrollHeight).toBeLessThan(1500));
  // The held page follows the eighth row, but the list now ends at the fourth, so its cursor no
  // longer fits and it is discarded. The request noted meanwhile then gets its turn.
  gate.open();
  await expect.element(page.getByText(/^(8|12) people$/)).toBeVisible();
});

// The filter works on the screen alone: a page can be joined to the result and still add no
// visible row, and the list has to ask on.
test("a list that leaves people out goes on until there is somebody to show", async () => {
  await openPeople(undefined, { only: "Noah Castellan" });
  await shows("Noah Castellan");
});

test("somebody new, who moves the others on, brings nobody twice", async () => {
  const { sandbox } = await openPeople();
  await shows("4 people");
  const known: object[] = [];
  vi.mocked(fetch).mockImplementation(async (...request) => {
    const answer = await (await sandbox.fetch(...request)).json();
    const { users } = answer.data.currentUser.company;
    // Reads `known` at each answer, so it changes nothing until somebody is put in there.
    users.edges = [...known, ...users.edges];
    return Response.json(answer);
  });
  const { data } = await getOstrelClient().query({ query: PAGED_LIST_TEST_QUERY, variables: { searchText: "" } });
  // From now on the fourth person heads each answer. The next page brings five edges, one of them
  // known by its id, and the list grows to eight instead of nine.
  known.push(data!.currentUser!.company!.users!.edges.at(-1)!);
  scrollToEnd();
  await shows("8 people");
});

test.each([
  { by: "a press", retry: () => page.getByText("Couldn't load more").click() },
  { by: "the network's return", retry: () => dispatchEvent(new Event("online")) },
])("a page that failed comes by $by", async ({ retry }) => {
  const { sandbox } = await openPeople();
  await shows("4 people");
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  scrollToEnd();
  await shows("Couldn't load more. Try again");
  // The backend must work again before the retry, as the event or the press may send the request
  // immediately.
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await retry();
  await shows("8 people");
  expect(page.getByText("Couldn't load more").query()).toBeNull();
});

test("a lost connection takes nothing away, and can be tried again", async () => {
  const { sandbox } = await openPeople();
  await shows("4 people");
  const network = vi.mocked(fetch);
  network.mockRejectedValue(new TypeError("Failed to fetch"));
  scrollToEnd();
  await page.getByText("Refresh").click();
  await shows("Refresh");
  await shows("4 people");

  // Other variables have no earlier rows to keep, so here the failure takes the list's place.
  await page.getByLabelText("Search").fill("mina");
  await shows("We can't reach our servers");
  network.mockImplementation(sandbox.fetch);
  await page.getByText("Try again").click();
  await shows("Mina Osei");
  expect(page.getByText("Try again").query()).toBeNull();
});

/** The backend of before, which now fails on this path of its answers. */
const failOn = (path: string[], { sandbox }: Phone) =>
  vi.mocked(fetch).mockImplementation(async (...request) => {
    const answer = await (await sandbox.fetch(...request)).json();
    const place = ["data", ...path];
    const last = place.pop()!;
    // Walks to the parent and empties the last key. An empty path leaves just "data", so the whole
    // answer's data becomes null.
    place.reduce((value, key) => value[key], answer)[last] = null;
    return Response.json({ ...answer, errors: [{ message: "The people are lost", path }] });
  });

const failures = [{ path: [] }, { path: ["currentUser"] }, { path: ["currentUser", "company", "users"] }];

// Under "no-cache" the client's cache can't give the rows back, so they must come from the last
// result that the hook remembers.
test.each([...failures, { path: [], fetchPolicy: "no-cache" as const }])(
  "a refresh that fails on $path takes nothing away",
  async ({ path, ...options }) => {
    const phone = await openPeople(undefined, options);
    await shows("4 people");
    failOn(path, phone);
    await page.getByText("Refresh").click();
    await vi.waitFor(() => expect(fetch).toHaveBeenCalled());
    await shows("Refresh");
    await shows("4 people");
  },
);

test.each(failures)("a list that fails on $path at first doesn't look empty", async ({ path }) => {
  // The failure is set up before the render, since here it is the very first answer that must lack
  // the people.
  const phone = await openPeople((phone) => failOn(path, phone));
  await shows("We can't reach our servers");
  vi.mocked(fetch).mockImplementation(phone.sandbox.fetch);
  await page.getByText("Try again").click();
  await shows("4 people");
});

test("a name that has failed takes no page away", async () => {
  const phone = await openPeople();
  await shows("4 people");
  // Index 0 is the first edge of the next page. Its connection is still there, so the page counts
  // as added: eight rows, seven of them with a name.
  failOn(["currentUser", "company", "users", "edges", "0", "node", "displayName"], phone);
  scrollToEnd();
  await shows("7 people"); // this list leaves out whoever has no name
});

test("a search that finds nobody isn't taken for one that has failed, as a name did before it", async () => {
  const phone = await openPeople((phone) =>
    failOn(["currentUser", "company", "users", "edges", "0", "node", "displayName"], phone),
  );
  await shows("Arthur Okoro");
  vi.mocked(fetch).mockImplementation(phone.sandbox.fetch);
  // An answer with zero edges counts as an empty list, whereas one whose edges have all lost their
  // nodes counts as missing.
  await page.getByLabelText("Search").fill("nobody");
  await shows("We can't show you this"); // a screen has words of its own for that
});

test("a refresh asks anew while an older request waits for its answer", async () => {
  // This promise never settles, so the refresh can't succeed by waiting for the first request.
  const { sandbox } = await openPeople(() => vi.mocked(fetch).mockImplementation(() => new Promise(() => {})));
  await shows("0 people");
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await page.getByText("Refresh").click();
  await shows("4 people");
});

test("a refresh sends no query that still lacks its variables", async () => {
  await openPeople(undefined, { skip: true });
  // Counts from here, because signing in and opening may have sent requests of their own.
  const requests = vi.mocked(fetch).mock.calls.length;
  await page.getByText("Refresh").click();
  await shows("Refresh");
  expect(vi.mocked(fetch).mock.calls).toHaveLength(requests);
});
