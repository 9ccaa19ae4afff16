/*
 * Shows a budget's events as an endless list, for the whole budget or for one card or person. The
 * filters are the state that drives it: they shape the query's variables, the chips and the count
 * on the button, and both the chips and the filter screen change them through setFilters. Events
 * draws the pages that have come, with the texts from getEventLogInfo.
 */
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { usePagedList, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { FilterButton, FilterChips } from "~/app/core/transactions";
import { Divider, HistoryBlock, InfiniteFlatList, ZeroState } from "~/lumbrel/src";
import { BUDGET_HISTORY_QUERY } from "./budgetHistoryQuery";
import type { BudgetEvent, EventsBudget } from "./eventTexts";
import { getEventLogInfo } from "./getEventLogInfo";
import { chipsOf, recordOf, useHistoryFilters, variablesOf } from "./historyFilters";

type BudgetHistoryProps = {
  budgetId: string;
  /** Whoever sees all of it can look for one person's part. */
  canViewBudgetHistory: boolean;
  /** Each shows its part alone. */
  cardId?: string;
  userId?: string;
};

/** What happened to a budget, and who did it, the latest first. */
export function BudgetHistory({ canViewBudgetHistory, ...shown }: BudgetHistoryProps) {
  const { goBack } = useCoreNavigation();
  const { budgetId, cardId } = shown;
  // The filters are kept for what is shown, so budget, card and person go into recordOf.
  const [filters, setFilters] = useHistoryFilters(recordOf(shown));
  // Nothing is asked until the filters are there; otherwise an unfiltered list would be loaded
  // first. As long as there is no budget, instead takes the list's place.
  const {
    record: budget,
    instead,
    ...result
  } = useRecord(BUDGET_HISTORY_QUERY, "Budget", { variables: variablesOf(shown, filters ?? {}), skip: !filters });
  const paging = usePagedList("budget.events", budget?.events?.pageInfo, result);
  const chips = filters ? chipsOf(filters) : [];
  // The filter screen gets the present filters to begin with and hands the new ones back through
  // onApply. A card's history never offers a choice of names, even to somebody who sees
  // everything.
  const openFilters = () =>
    openScreen("budgetHistoryFiltersFlow", {
      screen: "budgetHistoryFilters",
      params: {
        budgetId,
        canChooseName: canViewBudgetHistory && !cardId,
        filters: filters ?? {},
        onApply: setFilters,
      },
    });
  return (
    <View style={styles.screen}>
      <SubPageHeader
        title={cardId ? "Card history" : "Budget history"}
        subtitle={budget?.name ?? undefined}
        navigationDismiss={goBack}
        RightComponent={<FilterButton label="Filter Icon" count={chips.length} onPress={openFilters} />}
      />
      <Divider />
      {chips.length > 0 && <View style={styles.gap} />}
      <FilterChips chips={chips} setFilters={setFilters} />
      {budget ? <Events {...paging} budget={budget} /> : instead}
    </View>
  );
}

type Budget = { name: string | null; periodInterval: EventsBudget["periodInterval"]; events: Events };
type Events = { edges: readonly { node: BudgetEvent | null }[] } | null;
type EventsProps = ReturnType<typeof usePagedList> & { budget: Budget };

function Events({ budget, ...paging }: EventsProps) {
  const { name, periodInterval, events } = budget;
  // Stays the same function while further pages arrive, since it depends on the name and the
  // interval alone and not on the events.
  const renderItem = useCallback(
    ({ item }: { item: { node: BudgetEvent | null } }) => {
      // An edge can come without its event; it takes no row.
      if (!item.node) return null;
      const { title, message, date, bulkList } = getEventLogInfo(item.node, { name: name ?? "", periodInterval });
      return <HistoryBlock title={title} body={message} subtext={date} blockItems={bulkList} />;
    },
    [name, periodInterval],
  );
  return (
    <InfiniteFlatList
      {...paging}
      data={events?.edges ?? []}
      keyExtractor={({ node }) => `item-${node?.uuid}`}
      renderItem={renderItem}
      ListEmptyComponent={ZeroState.BudgetHistory}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, gap: { height: 16 } });
