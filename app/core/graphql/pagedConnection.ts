import { useCallback, useLayoutEffect, useRef, useState } from "react";
import type { PageInfoFragment } from "~/generated/api";
import type { PageOutcome } from "~/platform/list/List";

interface Connection {
  edges?: readonly unknown[] | null;
  pageInfo?: Partial<PageInfoFragment> | null;
}

// biome-ignore lint/suspicious/noExplicitAny: the path leads through whatever the screen's query selects
type Result = any;

type FetchMore = (request: {
  variables: Result;
  updateQuery(previous: Result, page: { fetchMoreResult: Result }): Result;
  countRows(data: Result): number | undefined;
}) => Promise<unknown>;

/** The list's new part, in one of the two directions. */
interface Direction {
  hasMore: "hasNextPage" | "hasPreviousPage";
  /** Names the end of the list that is known so far. */
  cursor: "endCursor" | "startCursor";
  variables(cursor: string | null, pageSize: number): object;
  join(known: readonly unknown[], added: readonly unknown[]): unknown[];
}

const forward: Direction = {
  hasMore: "hasNextPage",
  cursor: "endCursor",
  variables: (cursor) => ({ cursor, startCursor: null, last: null }),
  join: (known, added) => [...known, ...added],
};

const backward: Direction = {
  hasMore: "hasPreviousPage",
  cursor: "startCursor",
  variables: (startCursor, last) => ({ startCursor, cursor: null, first: null, last }),
  join: (known, added) => [...added, ...known],
};

interface PageOnItsWay {
  /** The list as it was then, by its page info. */
  of: unknown;
  /** Asked for by a list that has begun anew since: its turn comes after this page. */
  next?: Direction;
}

const keysOf = (path: string) => path.split(/[.[\]]+/).filter(Boolean);

export const connectionAt = (result: Result, path: string): Connection | undefined =>
  keysOf(path).reduce((value, key) => value?.[key], result);

function replaceAt(result: Result, [key, ...inner]: string[], value: unknown): Result {
  if (key === undefined) return value;
  const copy = Array.isArray(result) ? [...result] : { ...result };
  copy[key] = replaceAt(copy[key], inner, value);
  return copy;
}

const idOf = (edge: Result): unknown => edge?.node?.id;

/** A list whose rows have all failed is a missing one, and none that is empty. */
function countRows({ edges }: Connection = {}): number | undefined {
  const isLost = edges?.length && !edges.some((edge: Result) => edge?.node);
  return isLost ? undefined : edges?.length;
}

/** The result with the new page, or as it was when the page doesn't belong to it. */
function withPage(previous: Result, page: Result, path: string, { hasMore, cursor, join }: Direction, after: unknown) {
  const known = connectionAt(previous, path);
  const added = connectionAt(page, path);
  // A refresh in the meantime has begun the list anew: this page would leave a gap.
  if (!known || !added?.edges || known.pageInfo?.[cursor] !== after) return previous;
  // A page can be empty in the middle of a list, where the backend leaves out what somebody may not see.
  const end = added.pageInfo?.[cursor];
  if (end === after || !(added.edges.length || (end && added.pageInfo?.[hasMore]))) return previous;
  const edges = known.edges ?? [];
  const ids = new Set(edges.map(idOf));
  // What is new since the first page moves the others on, so that some come again.
  const unknown = added.edges.filter((edge) => idOf(edge) === undefined || !ids.has(idOf(edge)));
  return replaceAt(previous, keysOf(path), {
    ...known,
    edges: join(edges, unknown),
    pageInfo: { ...known.pageInfo, [hasMore]: added.pageInfo?.[hasMore], [cursor]: end },
  });
}

/**
 * Loads a connection page by page into the query's own result. `path` leads to the connection in there, such as
 * "currentUser.toDo[0].items". A page that fails changes nothing, and can be asked for again. Give a list the function
 * itself as `onEndReached`: by its outcome the list knows whether to go on or to offer another try.
 */
export function usePagedConnectionApollo(
  path: string,
  pageInfo: PageInfoFragment | null | undefined,
  fetchMore: FetchMore,
  last = 10,
): [isFetching: boolean, fetchNextPage: () => Promise<PageOutcome>, fetchPreviousPage: () => Promise<PageOutcome>] {
  const [extended, setExtended] = useState<unknown>(); // the list that the page on its way belongs to
  const latest = useRef({ path, pageInfo, fetchMore, last });
  latest.current = { path, pageInfo, fetchMore, last };
  const running = useRef<PageOnItsWay>(undefined); // known before the next draw

  const waiting = useRef<(() => void)[]>([]);
  useLayoutEffect(() => {
    for (const goOn of waiting.current.splice(0)) goOn();
  }, [pageInfo]);

  const fetchPage = useCallback(async (direction: Direction): Promise<PageOutcome> => {
    /** The client tells of a page first, and the screen shows it later. */
    const isShown = () => new Promise<void>((resolve) => void waiting.current.push(resolve));

    const { path, pageInfo, fetchMore, last } = latest.current;
    if (!pageInfo) return isShown().then(() => "added");
    if (!pageInfo[direction.hasMore]) return undefined;
    if (running.current) {
      if (running.current.of !== pageInfo) running.current.next = direction;
      return undefined;
    }
    const page: PageOnItsWay = { of: pageInfo };
    const after = pageInfo[direction.cursor];
    running.current = page;
    setExtended(pageInfo);
    let added: Promise<void> | undefined;
    let outcome: PageOutcome = "failed";
    try {
      await fetchMore({
        variables: direction.variables(after, last),
        updateQuery(previous, { fetchMoreResult }) {
          const joined = withPage(previous, fetchMoreResult, path, direction, after);
          if (joined !== previous) added = isShown();
          if (connectionAt(fetchMoreResult, path)) outcome = added && "added";
          return joined;
        },
        countRows: (data) => countRows(connectionAt(data, path)),
      });
      await added;
    } catch {
      // The list stays as it is.
    }
    running.current = undefined;
    if (!added) setExtended(undefined); // a page that was added has made another list of it
    if (page.next) return fetchPage(page.next);
    return outcome === "failed" && latest.current.pageInfo !== pageInfo ? undefined : outcome;
  }, []);

  const fetchNextPage = useCallback(() => fetchPage(forward), [fetchPage]);
  const fetchPreviousPage = useCallback(() => fetchPage(backward), [fetchPage]);
  return [!!extended && extended === pageInfo, fetchNextPage, fetchPreviousPage];
}
