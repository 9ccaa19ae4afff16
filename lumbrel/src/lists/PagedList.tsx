import { type ComponentType, type ReactElement, type ReactNode, useCallback } from "react";
import { List, type ListProps } from "~/platform/list/List";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { SentenceButton } from "../vessra/buttons/SentenceButton";

export type Separator = ComponentType | null;

export type PagedListProps<Item> = Omit<ListProps<Item>, "keyExtractor" | "PageFailedComponent"> & {
  keyExtractor?(item: Item, index: number): string;
  /** The next page is on its way: the loading indicator stands in place of the footer. */
  fetchingNextPage?: boolean;
  ItemSeparatorComponent?: Separator;
  /** Rows are drawn again when it changes. */
  extraData?: unknown;
};

/** What an item is known by when the caller doesn't say. */
export function keyOf(item: unknown, index: number): string {
  const { key, id } = (item ?? {}) as { key?: unknown; id?: unknown };
  return String(key ?? id ?? index);
}

/** Without it a list that broke off would look complete. What the connection has cost comes back with it. */
export function PageFailed({ onRetry }: { onRetry(): void }) {
  useRetryOnReturn(onRetry);
  return <SentenceButton.Action onPress={onRetry}>Couldn't load more. Try again</SentenceButton.Action>;
}

/** The next page is asked for when one more screen is left to see. */
const pagedSettings = {
  onEndReachedThreshold: 1,
  keyboardShouldPersistTaps: "handled",
  keyboardDismissMode: "on-drag",
} as const;

/** A list whose data arrives page by page. Each design system gives it its own indicator and separator. */
export function PagedList<Item>({
  renderItem,
  keyExtractor = keyOf,
  fetchingNextPage,
  loadingIndicator,
  ItemSeparatorComponent: Separator,
  extraData,
  ListFooterComponent,
  ListEmptyComponent,
  ...props
}: PagedListProps<Item> & { loadingIndicator: ReactElement }) {
  const renderRow = useCallback(
    (row: { item: Item; index: number }): ReactNode => (
      <>
        {Separator && row.index > 0 && <Separator />}
        {renderItem(row)}
      </>
    ),
    [renderItem, Separator, extraData],
  );
  return (
    <List
      {...pagedSettings}
      {...props}
      keyExtractor={keyExtractor}
      renderItem={renderRow}
      ListFooterComponent={fetchingNextPage ? loadingIndicator : ListFooterComponent}
      ListEmptyComponent={fetchingNextPage ? null : ListEmptyComponent}
      PageFailedComponent={PageFailed}
    />
  );
}
