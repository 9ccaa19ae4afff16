import { useCallback, useState } from "react";

/** For a list's pull-to-refresh control: whether it turns, and what a pull does. */
export function usePullToRefreshApollo(refetch: () => Promise<unknown>): [refreshing: boolean, onRefresh: () => void] {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = useCallback(() => {
    const finish = () => setRefreshing(false);
    setRefreshing(true);
    refetch().then(finish, finish);
  }, [refetch]);
  return [refreshing, onRefresh];
}
