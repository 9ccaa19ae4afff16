/*
 * Puts up to three lists of transactions behind tabs, each with a multi-select state of its own.
 * What the data hook permits decides which tabs there are, and the label of the open one is the
 * only state kept here. The open tab's selection drives the header and hides the tab bar while
 * several are being picked. Until a tab is chosen, a placeholder or the hook's own substitute
 * stands in for the lists.
 */
import { type ComponentProps, type ComponentType, startTransition, useState } from "react";
import { StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { TransactionListVariant } from "~/app/core/appEnums";
import { CorvenaTab, CorvenaTabView, TabBar } from "~/app/core/components";
import { MainPageProfileHeader, SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { MultiSelectProvider, useMultiSelect } from "~/app/core/screenHooks";
import { FilterButton } from "~/app/core/transactions";
import { formatUsCurrency, LoadingIndicator, NavigationButton, SearchBar } from "~/lumbrel/src";
import { AllTransactions, AssignedTransactions, YourTransactions } from "./lists/TransactionLists";
import { useTransactionTabViewData } from "./useTransactionTabViewData";

type Selection = ReturnType<typeof useMultiSelect>;

/**
 * Handed on unchanged to whichever list a tab shows, so the three lists must accept the same
 * props.
 */
type ListProps = Pick<
  ComponentProps<typeof AllTransactions>,
  "filters" | "filterChips" | "onSingleSelectCallback" | "selectedItem" | "variant"
>;

/**
 * Ties a list to the selection that its rows and the header share, so that both talk about the
 * same tab.
 */
type Tab = { label: string; List: ComponentType<ListProps & { testID: string }>; selection: Selection };

/** One's own transactions, and for whoever may see more, those of others beside them. */
export function TransactionsTabViewScreen(list: ListProps) {
  const { loading, instead, ...whose } = useTransactionTabViewData();
  // All three are called even where a tab is missing, since React needs the same hooks in the same
  // order on each render.
  const [mine, assistant, all] = [useMultiSelect(), useMultiSelect(), useMultiSelect()];
  // The order counts: the first is always there, and the second is the fallback for somebody who
  // has bought nothing.
  const tabs: Tab[] = [
    { label: "Mine", List: YourTransactions, selection: mine },
    ...(whose.isAssistant ? [{ label: "Assistant", List: AssignedTransactions, selection: assistant }] : []),
    ...(whose.hasAllTransactionPermission ? [{ label: "All", List: AllTransactions, selection: all }] : []),
  ];

  // Chosen once: a tab that changed when the first purchase arrives would change under the finger.
  const [chosen, choose] = useState<string>();
  // Sets state while rendering, which React answers by rendering again at once. Without the test
  // for an earlier choice this would loop, and without the one for `instead` it would choose
  // before the permissions are known.
  if (!chosen && !instead) {
    // An assistant without purchases starts on "Assistant". With "Mine" as the sole tab, `tabs[1]`
    // is undefined and "Mine" opens after all.
    const first = whose.doesNotHaveTransactions ? (tabs[1] ?? tabs[0]) : tabs[0];
    // Filters that come with the route win over that, provided there is an "All" tab to apply them
    // to.
    const wide = list.filters && tabs.find(({ label }) => label === "All");
    choose((wide ?? first)!.label);
  }
  // A label that isn't found gives -1, as before the first choice or when its tab has gone. That
  // becomes 0, the tab that always exists.
  const index = Math.max(
    0,
    tabs.findIndex(({ label }) => label === chosen),
  );
  const { selection } = tabs[index]!;
  return (
    <View style={styles.fill}>
      {list.variant === TransactionListVariant.ShareSheet ? <PickHeader /> : <Header selection={selection} />}
      {!chosen && (loading ? <Awaited labels={tabs.map(({ label }) => label)} /> : instead)}
      {chosen && (
        <CorvenaTabView
          selectedIndex={index}
          onIndexChange={(next) => choose(tabs[next]?.label)}
          hideTabs={selection.multiSelect}
        >
          {tabs.map(({ label, List, selection }) => (
            <CorvenaTab key={label} tabLabel={label}>
              <MultiSelectProvider value={selection}>
                <List {...list} testID={`${label === "Mine" ? "your" : label.toLowerCase()} transactions`} />
              </MultiSelectProvider>
            </CorvenaTab>
          ))}
        </CorvenaTabView>
      )}
    </View>
  );
}

/** Looks as the lists do while they load, so that nothing jumps when they take its place. */
const Awaited = ({ labels }: { labels: string[] }) => (
  <View inert>
    {labels.length > 1 && (
      <TabBar tabs={labels.map((tabLabel) => ({ tabLabel }))} selectedIndex={0} onPress={() => {}} />
    )}
    <SearchBar RightComponentSearchBar={<FilterButton label="" count={0} onPress={() => {}} />} />
    <LoadingIndicator size="large" />
  </View>
);

/**
 * While several are being picked, the title gives way to their number and total, with Cancel as
 * the way out.
 */
function Header({ selection }: { selection: Selection }) {
  const { multiSelect, setMultiSelect, hasItems, numSelected, subHeader } = selection;
  if (multiSelect) {
    return (
      <SubPageHeader
        LeftComponent={<NavigationButton.Cancel onPress={() => setMultiSelect(false)} />}
        title={`${numSelected} selected`}
        subtitle={`Total ${subHeader || formatUsCurrency(0)}`}
      />
    );
  }
  // Entering the mode is marked as a transition, so that React may keep the press responsive while
  // the rows render anew. Cancel is an ordinary update.
  const select = { label: "Select Transactions...", onPress: () => startTransition(() => setMultiSelect(true)) };
  return <MainPageProfileHeader title="Transactions" headerActions={hasItems ? [select] : []} />;
}

/**
 * For the share sheet: a way back, and no action here to pick several.
 */
function PickHeader() {
  const { goBack } = useCoreNavigation();
  return (
    <SubPageHeader
      LeftComponent={<NavigationButton.BackArrow onPress={goBack} />}
      title="Transactions"
      subtitle={`Share with ${customText.appName}`}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
