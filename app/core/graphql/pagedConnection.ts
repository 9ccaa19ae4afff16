import { useCallback, useRef, useState } from "react";
import type { PageInfoFragment } from "~/generated/api";

interface Connection {
  edges?: readonly unknown[] | null;
  pageInfo?: Partial<PageInfoFragment> | null;
}

// biome-ignore lint/suspicious/noExplicitAny: the path leads through whatever the screen's query selects
type Result = any;

type FetchMore = (request: {
  variables: Result;
  updateQuery(previous: Result, page: { fetchMoreResult: Result }): Result;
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

const connectionAt = (result: Result, path: string): Connection | undefined =>
  keysOf(path).reduce((value, key) => value?.[key], result);

function replaceAt(result: Result, [key, ...inner]: string[], value: unknown): Result {
  if (key === undefined) return value;
  const copy = Array.isArray(result) ? [...result] : { ...result };
  copy[key] = replaceAt(copy[key], inner, value);
  return copy;
}

/** The result with the new page, or as it was when the page doesn't belong to it. */
function withPage(previous: Result, page: Result, path: string, { hasMore, cursor, join }: Direction, after: unknown) {
  const known = connectionAt(previous, path);
  const added = connectionAt(page, path);
  // A refresh in the meantime has begun the list anew: this page would leave a gap.
  if (!known || !added?.edges?.length || known.pageInfo?.[cursor] !== after) return previous;
  return replaceAt(previous, keysOf(path), {
    ...known,
    edges: join(known.edges ?? [], added.edges),
    pageInfo: { ...known.pageInfo, [hasMore]: added.pageInfo?.[hasMore], [cursor]: added.pageInfo?.[cursor] },
  });
}

/**
 * Loads a connection page by page into the query's own result. `path` leads to the connection in there, such as
 * "currentUser.toDo[0].items". A page that fails changes nothing, and can be asked for again.
 */
export function usePagedConnectionApollo(
  path: string,
  pageInfo: PageInfoFragment | null | undefined,
  fetchMore: FetchMore,
  last = 10,
): [isFetching: boolean, fetchNextPage: () => Promise<void>, fetchPreviousPage: () => Promise<void>] {
  const [isFetching, setIsFetching] = useState(false);
  const latest = useRef({ path, pageInfo, fetchMore, last });
  latest.current = { path, pageInfo, fetchMore, last };
  const running = useRef<PageOnItsWay>(undefined); // known before the next draw

  const fetchPage = useCallback(async (direction: Direction): Promise<void> => {
    const { path, pageInfo, fetchMore, last } = latest.current;
    if (!pageInfo?.[direction.hasMore]) return;
    if (running.current) {
      if (running.current.of !== pageInfo) running.current.next = direction;
      return;
    }
    const page: PageOnItsWay = { of: pageInfo };
    const after = pageInfo[direction.cursor];
    running.current = page;
    setIsFetching(true);
    try {
      await fetchMore({
        variables: direction.variables(after, last),
        updateQuery: (previous, { fetchMoreResult }) => withPage(previous, fetchMoreResult, path, direction, after),
      });
    } catch {
      // The list stays as it is.
    }
    running.current = undefined;
    setIsFetching(false);
    if (page.next) await fetchPage(page.next);
  }, []);

  const fetchNextPage = useCallback(() => fetchPage(forward), [fetchPage]);
  const fetchPreviousPage = useCallback(() => fetchPage(backward), [fetchPage]);
  return [isFetching, fetchNextPage, fetchPreviousPage];
}
