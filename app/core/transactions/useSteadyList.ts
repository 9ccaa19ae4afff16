import { useEffect, useRef, useState } from "react";
import type { PageOutcome } from "~/platform/list/List";

type List = { edges?: readonly unknown[]; pageInfo?: { hasNextPage: boolean | null } };

type Paging = {
  /** What is asked for: another search is another list. */
  question: string;
  /** Somebody wants to see the newest. */
  refreshing: boolean;
  fetchNextPage(): Promise<PageOutcome>;
};

/**
 * A list that is loaded anew, since a purchase has left it, begins with its first page. Whoever is further down keeps the
 * former one until the new one is as long.
 */
export function useSteadyList<Connection extends List>(
  list: Connection,
  { question, refreshing, fetchNextPage }: Paging,
): Connection {
  const shown = useRef({ list, question });
  const [accepted, accept] = useState<unknown>();
  const { edges, pageInfo } = list;
  const isShorter =
    !!edges &&
    !!pageInfo?.hasNextPage &&
    question === shown.current.question &&
    edges.length < (shown.current.list.edges?.length ?? 0) &&
    edges !== accepted &&
    !refreshing;
  if (!isShorter) shown.current = { list, question };
  useEffect(() => {
    if (isShorter) void fetchNextPage().then((outcome) => outcome === "added" || accept(edges));
  }, [isShorter, edges, fetchNextPage]);
  return shown.current.list;
}
