import type { ComponentType, ReactElement } from "react";
import { useCallback } from "react";
import { View } from "react-native";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { InfiniteSectionList } from "~/lumbrel/src/vessra/lists/InfiniteSectionList";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { useScrollToTopSectionList } from "../screenHooks/bottomTabs";
import { TransactionCell } from "./TransactionCell";
import { StatusTagSource } from "./TransactionStatusTag";
import type { TransactionCellModel } from "./transactionCell";
import type { TransactionsListData } from "./useGetTransactionsListData";

type Slot = ComponentType | ReactElement;

type TransactionsListProps = {
  transactionsListData: TransactionsListData;
  /** Must keep its identity between renders, or every row is drawn again. */
  navToTransactionDetails(transactionId: string): void;
  /** Shown when there is nothing, and nothing was searched for. */
  ListEmptyComponent?: Slot;
  isAllTransactions?: boolean;
  testID?: string;
};

const keyOf = ({ id }: TransactionCellModel) => `item-${id}`;

/** Purchases by days, as every list of them shows them. It fills its place. */
export function TransactionsList({
  transactionsListData: data,
  navToTransactionDetails,
  ListEmptyComponent = ZeroState.Transactions,
  isAllTransactions,
  testID,
}: TransactionsListProps) {
  const { currentUserId, searchText } = data;
  const list = useScrollToTopSectionList();
  const renderItem = useCallback(
    ({ item }: { item: TransactionCellModel }) => (
      <TransactionCell
        transaction={item}
        currentUserId={currentUserId}
        isAllTransactions={isAllTransactions}
        navToTransactionDetails={navToTransactionDetails}
      />
    ),
    [currentUserId, isAllTransactions, navToTransactionDetails],
  );
  const empty = searchText ? ZeroState.Search : ListEmptyComponent;
  return (
    <StatusTagSource>
      <View style={{ flex: 1 }}>
        <SearchBar searchText={searchText} onChangeSearchText={data.setSearchText} testID={testID} />
        <InfiniteSectionList
          ref={list}
          useVessraStyle
          sections={data.sections}
          keyExtractor={keyOf}
          renderItem={renderItem}
          onEndReached={data.fetchNextPage}
          fetchingNextPage={data.fetchingNextPage}
          onRefresh={data.onRefresh}
          refreshing={data.refreshing}
          ListEmptyComponent={data.loading ? <LoadingIndicator size="large" /> : (data.ErrorComponent ?? empty)}
          testID={testID}
        />
      </View>
    </StatusTagSource>
  );
}
