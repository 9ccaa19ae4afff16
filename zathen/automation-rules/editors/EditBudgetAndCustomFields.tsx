/*
 * Shows the values of one budget within a merchant's rule and lets them be changed. The budget
 * itself is locked here. A change goes to the opener's onSelect first, and its answer decides what
 * this screen shows next. Without onSelect the fields get no handler, and without onRemove there
 * is no button to remove the budget.
 */
import { useState } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { FieldSection, SelectionField, SentenceButton } from "~/lumbrel/src";
import { RuleFields } from "../fields/RuleFields";
import type { AutomationRulesSelection } from "../selections";

type EditBudgetAndCustomFieldsProps = {
  companyId: string;
  ruleName?: string;
  /**
   * Undefined when the row belongs to no particular budget. The fields then get no budget either.
   */
  budgetId?: string;
  budgetName: string;
  selections: readonly AutomationRulesSelection[];
  /** Tells what the budget has after that, or that it can't be. Undefined for whoever may only read rules. */
  onSelect?(selection: AutomationRulesSelection): AutomationRulesSelection[] | false;
  /** Undefined for the last budget of a stored rule. */
  onRemove?(): void;
};

/** What a merchant's rule fills in for one budget. */
export function EditBudgetAndCustomFields(props: EditBudgetAndCustomFieldsProps) {
  const { companyId, ruleName, budgetId, budgetName, onSelect, onRemove } = props;
  const { goBack } = useCoreNavigation();
  // A copy that starts from what the opener passed. Later changes come in through select, not
  // through the props.
  const [selections, setSelections] = useState(props.selections);
  // Leaves the screen first, since the budget it shows is about to go from the rule.
  function remove() {
    goBack();
    onRemove?.();
  }
  function select(selection: AutomationRulesSelection) {
    const changed = onSelect?.(selection);
    // False or undefined keeps the old values on screen. An empty list is truthy, so clearing a
    // budget's last value does empty the fields when the opener allows it.
    if (changed) setSelections(changed);
    return changed;
  }
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={ruleName ?? "New merchant rule"}
          subtitle="Edit custom field"
          navigationDismiss={goBack}
        />
      }
    >
      <FieldSection>
        <SelectionField label="Budget" value={budgetName} hideSeparator locked />
      </FieldSection>
      <RuleFields
        companyId={companyId}
        budget={budgetId ? { id: budgetId, name: budgetName } : undefined}
        selections={selections}
        ruleName={ruleName}
        onSelect={onSelect && select}
      />
      {onRemove && <SentenceButton.Danger onPress={remove}>Remove budget</SentenceButton.Danger>}
    </FormScreen>
  );
}
