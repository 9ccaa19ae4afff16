import { memo, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TransactionFilters } from "~/generated/api";
import { SearchBar } from "~/lumbrel/src/orvane/patterns/input-fields/search-bar/SearchBar";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { TransactionListVariant } from "../appEnums";
import { openScreen } from "../navigation/openScreen";
import { DayList, type DayListProps } from "./DayList";
import { FilterButton } from "./FilterButton";
import { FilterChips } from "./FilterChips";
import { chipsOf, choicesOf, type FilterChip, type FilterChoices } from "./listFilters";
import { SelectableDayList } from "./SelectableDayList";
import { StatusTagSource } from "./TransactionStatusTag";
import type { TransactionsListData } from "./useGetTransactionsListData";

export type TransactionsListProps = Omit<
  DayListProps,
  "transactionsListData" | "selection" | "ListHeaderComponent" | "ListEmptyComponent"
> & {
  transactionsListData: TransactionsListData;
  /** Shown when there is nothing, and nothing was searched or filtered for. */
  ListEmptyComponent?: DayListProps["ListEmptyComponent"];
  /** Scrolls with the rows, above them. */
  headerComponent?: ReactNode;
  /** Offers the filters beside the search. */
  enableFilters?: boolean;
  /** Names what the list's first filters ask for. */
  presetFilterChips?: readonly FilterChip[];
  /** The search scrolls with the rows, below the header, in place of standing above them. */
  scrollSearch?: boolean;
  hideSearch?: boolean;
  /** The list is part of a screen that searches by itself. */
  standAlone?: boolean;
  disableMultiSelect?: boolean;
  /** The list is of a time that hasn't begun. */
  futurePeriod?: boolean;
};

const nothingYet = (
  <ZeroState.Transactions
    titleText="No Transactions yet!"
    subtitle="Come back here when transactions start coming in next month"
  />
);

/**
 * Purchases by days, as every list of them shows them. It fills its place, and `useGetTransactionsListData` feeds it.
 * Several can be selected where a `MultiSelectProvider` holds the selection. The functions it is given must keep their
 * identity between renders, or every row is drawn again.
 */
export const TransactionsList = memo(function TransactionsList({
  headerComponent,
  enableFilters,
  presetFilterChips,
  scrollSearch,
  hideSearch,
  standAlone = true,
  disableMultiSelect,
  futurePeriod,
  ListEmptyComponent = futurePeriod ? nothingYet : ZeroState.Transactions,
  ...rows
}: TransactionsListProps) {
  const { transactionsListData: data, testID, variant } = rows;
  const { transactionFilters: filters, setTransactionFilters } = data;
  const [choices, setChoices] = useState(() => choicesOf(presetFilterChips));
  const chips = chipsOf(filters, choices);

  const changeFilters = () =>
    openScreen("transactionFilters", {
      screen: "filters",
      params: {
        approverType: data.approverType,
        filters,
        choices,
        onApply(next: TransactionFilters, chosen: FilterChoices) {
          setTransactionFilters(next);
          setChoices(chosen);
        },
      },
    });
  const search = standAlone && !hideSearch && (
    <SearchBar
      searchText={data.searchText}
      onChangeSearchText={data.setSearchText}
      RightComponentSearchBar={
        enableFilters && <FilterButton label="Filter Transactions" count={chips.length} onPress={changeFilters} />
      }
      testID={testID}
    />
  );
  const nothingFound = data.searchText ? (
    <ZeroState.Search />
  ) : chips.length > 0 ? (
    <ZeroState.Filters value="transactions" />
  ) : undefined;
  const Rows = disableMultiSelect || variant === TransactionListVariant.ShareSheet ? DayList : SelectableDayList;
  return (
    <StatusTagSource>
      <View style={styles.fill}>
        {!scrollSearch && search}
        <FilterChips chips={chips} setFilters={setTransactionFilters} />
        <Rows
          {...rows}
          ListEmptyComponent={nothingFound ?? ListEmptyComponent}
          ListHeaderComponent={
            <>
              {headerComponent}
              {scrollSearch && search}
            </>
          }
        />
      </View>
    </StatusTagSource>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
