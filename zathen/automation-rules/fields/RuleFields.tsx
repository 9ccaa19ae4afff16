import { useState } from "react";
import { TagTypeKind } from "~/app/core/schemaEnums";
import { TagField, type TagFieldModel, TagFieldVariant } from "~/app/core/tags";
import { type AutomationRulesSelection, allBudgets, type RuleBudget } from "../selections";
import { type RuleField, useRuleFields } from "./useRuleFields";

type RuleFieldsProps = {
  companyId: string;
  /** Missing for all budgets: then only fields that every budget has are offered. */
  budget?: RuleBudget;
  selections: readonly AutomationRulesSelection[];
  /** False keeps the old value, where a rule would be left without any. Undefined for whoever may only read rules. */
  onSelect?(selection: AutomationRulesSelection): unknown;
  /** Of a stored rule. */
  ruleName?: string;
  isBudgetRule?: boolean;
};

const fieldOf = ({ id, name, isRequired }: RuleField): TagFieldModel => ({
  kind: TagTypeKind.CUSTOM_SELECTOR,
  tag: {
    id: "",
    isRequired,
    isCompleted: false,
    suggestedTagValues: [],
    tagType: { id, name, description: "" },
  },
});

/** The fields that a rule can fill in, with what it fills them with. */
export function RuleFields({ companyId, budget, selections, onSelect, ruleName, isBudgetRule }: RuleFieldsProps) {
  const { fields, instead } = useRuleFields(companyId, budget?.id);
  const [refusals, setRefusals] = useState(0);
  if (!fields) return instead;
  return fields.map((field) => (
    <TagField
      key={`${field.id} ${refusals}`}
      tagField={fieldOf(field)}
      variant={TagFieldVariant.AUTOMATION_RULES}
      highlightRequiredField={false}
      isLocked={!onSelect}
      ruleName={ruleName}
      isEditingExistingAutomationRule={ruleName !== undefined}
      isBudgetRule={isBudgetRule}
      automationRuleCurrentValue={currentValue(selections, field, budget)}
      automationRulesTagValuesSelected={(chosen) => {
        const selection = { ...chosen, budgetId: budget?.id, budgetName: budget?.name ?? allBudgets };
        if (onSelect?.(selection) === false) setRefusals(refusals + 1);
      }}
    />
  ));
}

function currentValue(selections: readonly AutomationRulesSelection[], field: RuleField, budget?: RuleBudget) {
  const selection = selections.find(({ tagTypeId, budgetId }) => tagTypeId === field.id && budgetId === budget?.id);
  return selection as Parameters<typeof TagField>[0]["automationRuleCurrentValue"];
}
