import type { PageInfoFragment } from "~/generated/api";
import { usePagedConnectionApollo } from "./pagedConnection";
import { usePullToRefreshApollo } from "./pullToRefresh";

type PagedResult = { fetchMore: Parameters<typeof usePagedConnectionApollo>[2]; refetch(): Promise<unknown> };

/** Lets a list bring the next page at its end, and begin anew by a pull: `<InfiniteFlatList {...usePagedList(...)} />`. */
export function usePagedList(path: string, pageInfo: PageInfoFragment | null | undefined, result: PagedResult) {
  const [fetchingNextPage, onEndReached] = usePagedConnectionApollo(path, pageInfo, result.fetchMore);
  const [refreshing, onRefresh] = usePullToRefreshApollo(result.refetch);
  return { fetchingNextPage, onEndReached, refreshing, onRefresh };
}
