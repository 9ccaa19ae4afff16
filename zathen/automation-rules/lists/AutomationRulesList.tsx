/*
 * Lists budget rules or merchant rules under a search bar. Each of the two list components owns
 * its search text, feeds it to its hook from useRules and passes the result to SearchedList, which
 * draws both kinds alike. The search text thus goes down to the query and comes back as other
 * items. Pressing a row opens the editor for the rule with that id.
 */
import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { openScreen } from "~/app/core/navigation";
import {
  Divider,
  InfiniteFlatList,
  ListItem,
  NavArrowMode,
  SearchBar,
  StyledText,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
import { type RuleItem, useBudgetRules, useMerchantRules } from "./useRules";

/**
 * A row needs no id: the list binds it into onPress.
 */
type AutomationRuleListItemProps = { item: Omit<RuleItem, "id">; onPress(): void };

export function AutomationRuleListItem({ item, onPress }: AutomationRuleListItemProps) {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.background }}>
      <ListItem.Large
        title={<StyledText.BodyMediumEmphasis numberOfLines={2}>{item.name}</StyledText.BodyMediumEmphasis>}
        subtitle={item.subtitle}
        navArrowMode={NavArrowMode.Visible}
        onPress={onPress}
      />
      <Divider />
    </View>
  );
}

/**
 * Both hooks return the same shape, so the type of one stands for both. A change to either hook's
 * result has to be made in the other as well.
 */
type SearchedListProps = {
  rules: ReturnType<typeof useBudgetRules>;
  searchText: string;
  onSearch(text: string): void;
  Empty: ComponentType;
  testID: string;
  onPress(ruleId: string): void;
};

/**
 * Items are undefined until there is an answer, and then the list shows instead. An empty answer
 * shows the search's own message if there is a search text, otherwise Empty.
 */
function SearchedList({ rules, searchText, onSearch, Empty, testID, onPress }: SearchedListProps) {
  const { colors } = useTheme();
  const { items, instead, refreshing, onRefresh } = rules;
  // Below the rows, or the words of a list without any, goes on what they stand on.
  const isSearchInVain = searchText !== "" && !items?.length;
  // Rows, or no rules at all without a search, get the alternate background. A list still loading,
  // or a search for "abc" that finds nothing, gets the plain one.
  const backgroundColor = items && !isSearchInVain ? colors.alternateBackground : colors.background;
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <View style={{ backgroundColor: colors.background }}>
        <SearchBar searchText={searchText} onChangeSearchText={onSearch} testID={testID} />
      </View>
      <InfiniteFlatList
        data={items ?? []}
        testID={testID}
        keyExtractor={({ id }) => `item-${id}`}
        renderItem={({ item }) => <AutomationRuleListItem item={item} onPress={() => onPress(item.id)} />}
        ItemSeparatorComponent={null}
        refreshing={refreshing}
        onRefresh={onRefresh}
        ListEmptyComponent={items ? (searchText ? ZeroState.Search : Empty) : instead}
      />
    </View>
  );
}

const NoMerchantRules = () => (
  <ZeroState.AutomationRules
    titleText="No merchant rules have been created."
    subtitle="Use merchant rules to automatically complete transactions fields for all transactions at your chosen merchant."
  />
);
const NoBudgetRules = () => <ZeroState.AutomationRules />;

/**
 * The list has to have a company: the screens render it once they know the companyId.
 */
type ListProps = { companyId: string };

/**
 * showBudgets goes two ways: to the hook, where it decides what the subtitles say, and to the
 * editor.
 */
export function MerchantAutomationRules({ companyId, showBudgets }: ListProps & { showBudgets: boolean }) {
  const [searchText, onSearch] = useState("");
  const rules = useMerchantRules({ companyId, searchText, showBudgets });
  const open = (merchantRuleId: string) =>
    openScreen("newRule", { screen: "newMerchantRule", params: { merchantRuleId, showBudgets } });
  return (
    <SearchedList
      {...{ rules, searchText, onSearch }}
      Empty={NoMerchantRules}
      testID="merchant rules list"
      onPress={open}
    />
  );
}

export function BudgetAutomationRules({ companyId }: ListProps) {
  const [searchText, onSearch] = useState("");
  const rules = useBudgetRules({ companyId, searchText });
  // The id makes the editor open a stored rule; + New opens the same screen without one.
  const open = (budgetRuleId: string) => openScreen("newRule", { screen: "newBudgetRule", params: { budgetRuleId } });
  return (
    <SearchedList
      {...{ rules, searchText, onSearch }}
      Empty={NoBudgetRules}
      testID="budget rules list"
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
