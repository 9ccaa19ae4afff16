/*
 * Collects budgets and the values that go with them for a merchant's rule, and hands them over in
 * one go. The picked budgets and the flat list of selections are kept in this screen's own state,
 * tied together by budget id. Another screen picks the budgets and reports back through callbacks,
 * while the fields under each budget put their values into the shared list. Nothing reaches the
 * caller until Done is pressed, or until the selector answers for all budgets at once. Cancel just
 * goes back, so the state is dropped.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { FormScreen, UnsavedChoices } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { FieldSection, NavigationButton, SelectionField, SentenceButton, Text } from "~/lumbrel/src";
import { RuleFields } from "../fields/RuleFields";
import { type AutomationRulesSelection, ofBudget, type RuleBudget, withSelection } from "../selections";

type AddBudgetsProps = {
  companyId: string;
  ruleName?: string;
  /** Those that the rule has already. */
  usedBudgetIds: readonly string[];
  /** How many the company has. */
  budgetCount: number;
  /** Gets what was chosen here, and nothing when somebody changes their mind. */
  onDone(selections: AutomationRulesSelection[]): void;
  /**
   * Called in place of onDone when the selector settles all budgets at once.
   */
  onAllBudgetsDone(selections: AutomationRulesSelection[]): void;
};

/** Adds budgets to a merchant's rule, each with the fields that it fills in for them. */
export function AddBudgets({ companyId, ruleName, usedBudgetIds, budgetCount, ...props }: AddBudgetsProps) {
  const { goBack } = useCoreNavigation();
  const [budgets, setBudgets] = useState<readonly RuleBudget[]>([]);
  const [selections, setSelections] = useState<AutomationRulesSelection[]>([]);
  // Budgets picked here count as used too, so the selector hears of them before the rule has them.
  // With 2 from the rule and 1 picked here, used has 3 entries, and a company with 3 budgets gets
  // no button to add another.
  const used = [...usedBudgetIds, ...budgets.map(({ id }) => id)];
  // The length check is needed because every() is true for an empty list, which would enable Done
  // before a budget is picked.
  const isComplete = budgets.length > 0 && budgets.every(({ id }) => ofBudget(selections, id).length > 0);

  function finish() {
    goBack();
    props.onDone(selections);
  }
  const selector = {
    companyId,
    ruleName,
    usedBudgetIds: used,
    // Closes this screen as well and passes on the selector's list alone. What was picked here is
    // left out.
    onAllBudgetsDone(all: AutomationRulesSelection[]) {
      goBack();
      props.onAllBudgetsDone(all);
    },
  };
  const add = () =>
    openScreen("automationRulesBudgetSelector", {
      ...selector,
      onSelectBudgets: (chosen) => setBudgets([...budgets, ...chosen]),
    });
  // Puts the new budget in the former one's place, so the numbering of the sections stays as it
  // was.
  const replace = (former: RuleBudget) =>
    openScreen("automationRulesBudgetSelector", {
      ...selector,
      onSingleBudgetSelected(budget) {
        setBudgets(budgets.map((one) => (one.id === former.id ? budget : one)));
        // Selections carry the id of their budget. Left in the list, those of the former budget
        // would go to onDone without a section that shows them.
        setSelections(selections.filter(({ budgetId }) => budgetId !== former.id));
      },
    });
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={ruleName ?? "New merchant rule"}
          subtitle="Select budgets and custom fields"
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          RightComponent={<NavigationButton.Done disabled={!isComplete} onPress={finish} />}
        />
      }
    >
      {budgets.map((budget, index) => (
        <FieldSection key={budget.id}>
          <Text.SectionHeader style={styles.title}>{`Budget ${index + 1}`}</Text.SectionHeader>
          <SelectionField label="Budget" value={budget.name} hideSeparator onPress={() => replace(budget)} />
          <RuleFields
            companyId={companyId}
            budget={budget}
            selections={selections}
            onSelect={(selection) => setSelections((before) => withSelection(before, selection))}
          />
        </FieldSection>
      ))}
      {budgets.length === 0 && (
        <FieldSection>
          <Text.SectionHeader style={styles.title}>Budget 1</Text.SectionHeader>
          <SelectionField label="Budget" hideSeparator onPress={add} />
        </FieldSection>
      )}
      {selections.length > 0 && <UnsavedChoices />}
      {isComplete && used.length < budgetCount && (
        <SentenceButton.Action onPress={add}>+ Add budget</SentenceButton.Action>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { paddingHorizontal: 24, paddingBottom: 8 } });
