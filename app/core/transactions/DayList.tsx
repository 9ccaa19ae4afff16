import { type ComponentType, memo, type ReactElement, useCallback, useMemo } from "react";
import type { TransactionCellFragment } from "~/generated/api";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { InfiniteSectionList, type InfiniteSectionListProps } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { useScrollToTopSectionList } from "../screenHooks/bottomTabs";
import { useListedTransaction } from "./listedTransactions";
import { TransactionCell, type TransactionCellProps } from "./TransactionCell";
import type { TransactionCellModel } from "./transactionCell";
import type { TransactionsListData } from "./useGetTransactionsListData";

/** What rows show of the selection, and do to it. */
export type RowSelection = {
  isOn: boolean;
  selectedIds: ReadonlySet<string>;
  toggle(transaction: TransactionCellModel): void;
  toggleSelecting(transaction: TransactionCellModel): void;
};

type Row = { item: TransactionCellFragment; index: number; section: Section<TransactionCellFragment> };

type TransactionRowProps = Omit<TransactionCellProps, "transaction"> & { listed: TransactionCellFragment };

/**
 * A component rather than plain markup in `renderItem`, because the hook has to run once per row.
 * `memo` skips a row whose props are all unchanged, which works as long as the values in `cell`
 * keep their identity.
 */
const TransactionRow = memo(({ listed, ...cell }: TransactionRowProps) => (
  <TransactionCell {...cell} transaction={useListedTransaction(listed)} />
));

/**
 * The omitted props are the ones that `DayList` sets itself; `ListEmptyComponent` comes back below
 * as a required one.
 */
export type DayListProps = Omit<
  InfiniteSectionListProps<TransactionCellFragment>,
  "sections" | "renderItem" | "renderSectionHeader" | "ref" | "ListEmptyComponent"
> &
  Pick<
    TransactionCellProps,
    "goBackOnSelect" | "onSingleSelectCallback" | "variant" | "isAllTransactions" | "navToTransactionDetails"
  > & {
    transactionsListData: Pick<
      TransactionsListData,
      "currentUserId" | "fetchingNextPage" | "fetchNextPage" | "instead" | "onRefresh" | "refreshing"
    > & { sections: readonly Section<TransactionCellFragment>[] };
    selection?: RowSelection;
    /** Its row shows as the selected one. */
    selectedItem?: { id: string };
    ListEmptyComponent: ComponentType | ReactElement;
  };

/**
 * Built from the id and not the index, so a row keeps its identity when further pages or a refresh
 * move it.
 */
const keyOf = ({ id }: TransactionCellFragment) => `item-${id}`;

/** The rows of a list of transactions, under their days. */
export function DayList({
  transactionsListData: data,
  selection,
  selectedItem,
  goBackOnSelect,
  onSingleSelectCallback,
  variant,
  isAllTransactions,
  navToTransactionDetails,
  ListEmptyComponent,
  testID = "transactions",
  ...list
}: DayListProps) {
  const scrollable = useScrollToTopSectionList();
  const { currentUserId } = data;
  // Without a `selection`, `isOn` is false and the callbacks are undefined, which leaves
  // `multiSelectState` undefined as well.
  const { isOn = false, selectedIds, toggle, toggleSelecting } = selection ?? {};
  // A fresh tuple on each render would change `renderItem` and defeat the memoized rows.
  const multiSelectState = useMemo(
    () => toggleSelecting && ([isOn, toggleSelecting] as const),
    [isOn, toggleSelecting],
  );
  const cell = {
    currentUserId,
    multiSelectState,
    onChecked: toggle,
    goBackOnSelect,
    onSingleSelectCallback,
    variant,
    isAllTransactions,
    navToTransactionDetails,
  };
  // `cell` is a new object on each render, so its values are the dependencies instead. Its keys
  // must stay the same in number and order, as React compares dependencies by position. The test
  // id joins list, section and index: key "May" and index 0 give "transactions may 0".
  const renderItem = useCallback(
    ({ item, index, section }: Row) => (
      <TransactionRow
        {...cell}
        listed={item}
        checked={selectedIds?.has(item.id)}
        isSelected={item.id === selectedItem?.id}
        testID={`${testID} ${section.key?.toLowerCase()} ${index}`}
      />
    ),
    [...Object.values(cell), selectedIds, selectedItem?.id, testID],
  );
  // Order matters: props before `{...list}` are defaults that a caller may replace, such as
  // `onEndReached`, while those after it can't be overridden. `data.instead` wins over the
  // caller's `ListEmptyComponent`.
  return (
    <InfiniteSectionList
      ref={scrollable}
      useVessraStyle
      keyExtractor={keyOf}
      onEndReached={data.fetchNextPage}
      onEndReachedThreshold={3} // an impatient thumb is there before the answer
      fetchingNextPage={data.fetchingNextPage}
      onRefresh={data.onRefresh}
      refreshing={data.refreshing}
      {...list}
      sections={data.sections}
      renderItem={renderItem}
      ListEmptyComponent={data.instead ?? ListEmptyComponent}
      testID={testID}
    />
  );
}
