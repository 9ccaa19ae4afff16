/*
 * Lets somebody edit the filters of the insights page on a draft. Each row opens a selector, which
 * gets the current choice and a callback that writes the new one into the draft. Apply hands the
 * draft to onChange and closes the screen, Cancel closes it without a word to the page, and a
 * reset goes to both at once. Permissions decide whether the rows for budgets and users are there.
 */
import { isEqual } from "es-toolkit";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BudgetFilterSelectorType } from "~/app/core/appEnums";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { usePermittedActions } from "~/app/core/permissions";
import { FieldSection, NavigationButton, PickerInputField, SentenceButton, useTheme } from "~/lumbrel/src";
import { type InsightsFilterSet, noFilters, textOf } from "../reportFilters";

type InsightsFiltersProps = {
  /** Those in force. */
  filters: InsightsFilterSet;
  /**
   * Gets the whole set, not just what changed, so it can replace the old one.
   */
  onChange(filters: InsightsFilterSet): void;
  /** Whoever may not see all purchases chooses from their own alone. */
  ownId?: string;
};

/** What the page is filtered by. Nothing reaches it before "Apply", but a reset. */
export function InsightsFilters({ filters: inForce, onChange, ownId }: InsightsFiltersProps) {
  const { goBack } = useCoreNavigation();
  const { permittedActions: permits } = usePermittedActions();
  const { colors } = useTheme();
  // The filters in force are only the starting point. If they change while this screen is open,
  // the draft doesn't follow.
  const [filters, setFilters] = useState(inForce);
  // Starts from the latest draft and not from the one of the render that made the callback. Two
  // changes in a row therefore both last, as when a selector sets the category and then its items.
  const change = (changes: Partial<InsightsFilterSet>) => setFilters((now) => ({ ...now, ...changes }));
  // The selectors take a list of users. Undefined leaves them unrestricted, for those who may see
  // all purchases.
  const userId = ownId ? [ownId] : undefined;
  const { customCategory } = filters;

  // An empty value lets the placeholder "All" show, as a filter without a choice excludes nothing.
  const row = (label: string, value: string, onPress: () => void, isDisabled = false) => (
    <PickerInputField label={label} value={value} placeholder="All" isDisabled={isDisabled} onPress={onPress} />
  );
  const apply = () => {
    onChange(filters);
    goBack();
  };
  // The draft has to be cleared along with the page, or a later Apply would bring the old filters
  // back. The screen stays open, and its button is then disabled because the draft equals
  // noFilters.
  const reset = () => {
    setFilters(noFilters);
    onChange(noFilters);
  };
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <SubPageHeader
        title="Settings"
        LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
        RightComponent={<SentenceButton.Action onPress={apply}>Apply</SentenceButton.Action>}
      />
      <ScrollView style={{ backgroundColor: colors.alternateBackground }}>
        <FieldSection title="Page filters">
          {permits?.viewBudgets &&
            row("Budgets", textOf(filters, "budgetFilters"), () =>
              openScreen("BudgetFilterSelector", {
                currentBudgets: filters.budgetFilters,
                setCurrentBudgets: (budgetFilters) => change({ budgetFilters }),
                budgetFilterSelectorType: BudgetFilterSelectorType.BUDGET,
              }),
            )}
          {row("Cards", textOf(filters, "cardFilters"), () =>
            openScreen("InsightsCardsSelector", {
              currentCards: filters.cardFilters,
              setCurrentCards: (cardFilters) => change({ cardFilters }),
              userId,
            }),
          )}
          {permits?.viewAllTransactions &&
            row("Users", textOf(filters, "userFilters"), () =>
              openScreen("InsightsUsersSelector", {
                currentUsers: filters.userFilters,
                // This row is left out for those who see only their own purchases, as there is
                // nobody else to choose.
                setCurrentUsers: (userFilters) => change({ userFilters }),
              }),
            )}
          {row("Merchants", textOf(filters, "merchantFilters"), () =>
            openScreen("InsightsMerchantsSelector", {
              currentMerchants: filters.merchantFilters,
              setCurrentMerchants: (merchantFilters) => change({ merchantFilters }),
              userId,
            }),
          )}
        </FieldSection>
        <FieldSection>
          {row("Custom category", customCategory?.name ?? "", () =>
            openScreen("InsightsCustomCategorySelector", {
              currentCustomCategory: customCategory,
              setCurrentCustomCategory: (category) => change({ customCategory: category }),
              // Items belong to a category, so the selector of categories can replace them too.
              // Otherwise the items of the old category could stay beside a new one.
              setCurrentCustomCategoryItems: (customCategoryItems) => change({ customCategoryItems }),
            }),
          )}
          {row(
            "Custom category items",
            textOf(filters, "customCategoryItems"),
            () =>
              customCategory &&
              openScreen("InsightsCustomCategoryItemsSelector", {
                currentCustomCategory: customCategory,
                currentCustomCategoryItems: filters.customCategoryItems,
                // Reached only with a category: without one the row is disabled, and its handler
                // opens nothing.
                setCurrentCustomCategoryItems: (customCategoryItems) => change({ customCategoryItems }),
              }),
            !customCategory,
          )}
        </FieldSection>
      </ScrollView>
      <View style={[styles.footer, { borderColor: colors.neutralSoft }]}>
        <SentenceButton.Danger disabled={isEqual(filters, noFilters)} onPress={reset}>
          Reset to default
        </SentenceButton.Danger>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { height: 80, borderTopWidth: 1, justifyContent: "center" },
});
