/*
 * Loads a company's budgets page by page, narrowed by the search text, and lets a rule's budgets
 * be picked in one of three ways. With onSingleBudgetSelected, a press hands over that budget at
 * once; without it, presses toggle rows in the chosen list, which Save passes on. The row for all
 * budgets, there when onAllBudgetsDone is given, opens a further screen for field values and
 * reports those selections instead of budgets. Each way calls goBack before its callback.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { isDefined } from "~/app/core/formatting";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { AutomationRulesBudgetFragment } from "~/generated/api";
import {
  InfiniteFlatList,
  ItemSeparator,
  ListItem,
  NavigationButton,
  SearchBar,
  StyledText,
  useTheme,
  ZeroState,
} from "~/lumbrel/src";
import type { AutomationRulesSelection, RuleBudget } from "../selections";

export const AUTOMATION_RULES_BUDGET_FRAGMENT = gql<"AutomationRulesBudgetFragment">`
  fragment AutomationRulesBudgetFragment on Budget {
    id
    name
    hasRuleSet
  }
`;

/**
 * A page has 50 budgets unless told otherwise. The screen passes just the company and the search
 * text; pageInfo then goes to usePagedList for the pages after the first.
 */
export const AUTOMATION_RULES_BUDGET_SELECTOR_QUERY = gql<"AutomationRulesBudgetSelectorCompanyQuery">`
  query AutomationRulesBudgetSelectorCompanyQuery(
    $companyId: ID!
    $cursor: String
    $first: Int = 50
    $searchText: String
  ) {
    company: node(id: $companyId) {
      id
      ... on Company {
        budgets(first: $first, after: $cursor, search: $searchText) {
          edges {
            node {
              id
              ...AutomationRulesBudgetFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${AUTOMATION_RULES_BUDGET_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

type AutomationRulesBudgetSelectorProps = {
  companyId: string;
  /** Of a stored rule. */
  ruleName?: string;
  /** A budget has one such rule: those with one can't be chosen. */
  isBudgetRule?: boolean;
  /** The rule has them already. */
  usedBudgetIds?: readonly string[];
  /** Takes one budget. Without it several can be chosen. */
  onSingleBudgetSelected?(budget: RuleBudget): void;
  /**
   * Gets the choice on Save, at least one budget, in the order they were pressed. Not called when
   * onSingleBudgetSelected is given, as there is no Save then.
   */
  onSelectBudgets?(budgets: RuleBudget[]): void;
  /** What is to hold for all budgets. */
  onAllBudgetsDone?(selections: AutomationRulesSelection[]): void;
};

/** Lets somebody choose the budgets that a rule is for. */
export function AutomationRulesBudgetSelector(props: AutomationRulesBudgetSelectorProps) {
  const { companyId, ruleName, isBudgetRule, usedBudgetIds = [], onSingleBudgetSelected, onAllBudgetsDone } = props;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const [searchText, setSearchText] = useState("");
  // Holds ids with names, not just ids, so that a budget stays chosen and can be saved while a
  // later search no longer lists it.
  const [chosen, setChosen] = useState<readonly RuleBudget[]>([]);
  const {
    record: company,
    instead,
    ...result
  } = useRecord(AUTOMATION_RULES_BUDGET_SELECTOR_QUERY, "Company", {
    variables: { companyId, searchText },
  });
  const { edges, pageInfo } = company?.budgets ?? {};
  const paging = usePagedList("company.budgets", pageInfo, result);
  // Budgets in use by the rule are taken out here and not by the query, so a page of 50 with 3 of
  // them adds 47 rows.
  const budgets = (edges ?? [])
    .map(({ node }) => node)
    .filter(isDefined)
    .filter(({ id }) => !usedBudgetIds.includes(id));

  // Without a single choice, a press adds the budget or takes it out again: pressing Travel,
  // Studio, Travel leaves Studio alone. Budgets are compared by id, since each press builds a new
  // object.
  function press({ id, name }: AutomationRulesBudgetFragment) {
    const budget = { id, name: name ?? "" };
    if (onSingleBudgetSelected) {
      goBack();
      onSingleBudgetSelected(budget);
    } else if (chosen.some((one) => one.id === id)) setChosen(chosen.filter((one) => one.id !== id));
    else setChosen([...chosen, budget]);
  }
  function save() {
    goBack();
    props.onSelectBudgets?.([...chosen]);
  }
  /** The screens below close as well: the rule's own is the one to show this. */
  const chooseAll = (onDone: typeof onAllBudgetsDone) =>
    openScreen("allBudgetsCustomFieldSelection", {
      companyId,
      // Runs once the fields' screen has gone back by itself, so this goBack closes the selector.
      onAllBudgetsDone(selections) {
        goBack();
        onDone?.(selections);
      },
    });
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title={ruleName ?? (isBudgetRule ? "New budget rule" : "New merchant rule")}
        subtitle="Select a budget"
        navigationDismiss={goBack}
        RightComponent={!onSingleBudgetSelected && <NavigationButton.Save disabled={!chosen.length} onPress={save} />}
      />
      <StyledText.BodyMedium style={styles.text}>
        {isBudgetRule
          ? "Select the budget you want to make a rule for"
          : "You can select more than one budget at a time."}
      </StyledText.BodyMedium>
      <SearchBar searchText={searchText} onChangeSearchText={setSearchText} testID="budget list" />
      <InfiniteFlatList
        {...paging}
        data={budgets}
        testID="automation rules budget list"
        keyExtractor={({ id }) => `item-${id}`}
        renderItem={({ item: budget }) => {
          // A budget that has its rule stays visible but can't be pressed; for a merchant rule the
          // same budget can be chosen.
          const isInUse = !!isBudgetRule && !!budget.hasRuleSet;
          return (
            <ListItem.Normal
              title={budget.name}
              subtitle={isInUse && "Already in use"}
              disabled={isInUse}
              isSelected={chosen.some(({ id }) => id === budget.id)}
              onPressColor={colors.inactive}
              onPress={() => press(budget)}
              testID="automation rules budget"
            />
          );
        }}
        ListHeaderComponent={
          onAllBudgetsDone && (
            <>
              <ListItem.Normal
                title="All budgets"
                onPressColor={colors.inactive}
                onPress={() => chooseAll(onAllBudgetsDone)}
                testID="all budgets"
              />
              <ItemSeparator />
            </>
          )
        }
        ListEmptyComponent={company ? (searchText ? ZeroState.Search : ZeroState.BudgetAdmin) : instead}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, text: { paddingHorizontal: 24, paddingBottom: 8 } });
