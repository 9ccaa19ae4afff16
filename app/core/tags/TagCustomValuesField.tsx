/*
 * Shows a custom field as a row with its first value and the number of values, and opens the
 * selector screen on a press. The values come from the field itself or, if it has none, from the
 * rule that is being edited. What is chosen for a rule comes back through a callback, is kept here
 * so that the row shows it at once, and is passed on to the parent. Other choices go through the
 * callback given to the selector.
 */
import { useState } from "react";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { openScreen } from "../navigation/openScreen";
import { TagUpdateMethod } from "../schemaEnums";
import { getLabel, getValueDisplayed } from "./fieldTexts";
import { type AutomationRuleTagValues, type TagCallback, TagFieldVariant } from "./tagCallback";
import type { TagCustomValuesFieldModel, TagValueModel } from "./tagFieldModels";

/** What every row of a custom field takes. */
export type TagRowProps = {
  /** The purchase, reimbursement or card. */
  parentId?: string;
  callback?: TagCallback;
  hideSeparator?: boolean;
  isLocked?: boolean;
};

/**
 * Properties that the row doesn't take out for itself are handed to the selector screen unchanged,
 * so a new one gets there without further work.
 */
export type TagCustomValuesFieldProps = TagRowProps & {
  tag: TagCustomValuesFieldModel;
  budgetId?: string;
  placeholder?: string;
  customSelectorSubtitle?: string;
  isModal?: boolean;
  doPrompt?: boolean;
  highlightRequiredField?: boolean;
  indicateSelectedDefault?: boolean;
  variant?: TagFieldVariant;
  isEditingExistingAutomationRule?: boolean;
  ruleName?: string;
  isBudgetRule?: boolean;
  /** What the rule that is being edited fills the field with. */
  automationRuleCurrentValue?: AutomationRuleTagValues;
  automationRulesTagValuesSelected?(selected: AutomationRuleTagValues): void;
};

/**
 * Ids and names are two lists matched by position. The ids lead: two ids with one name give a
 * second value with an empty text, and surplus names are dropped.
 */
const valuesOf = ({ tagValueIds, tagValues }: AutomationRuleTagValues): TagValueModel[] =>
  tagValueIds.map((id, index) => ({ id, value: tagValues[index] ?? "" }));

/** The row of a custom field with values to choose from. */
export function TagCustomValuesField({
  tag,
  parentId,
  callback,
  hideSeparator,
  isLocked,
  placeholder,
  highlightRequiredField = true,
  variant = TagFieldVariant.DEFAULT,
  automationRuleCurrentValue,
  automationRulesTagValuesSelected,
  ...selector
}: TagCustomValuesFieldProps) {
  const { colors } = useTheme();
  const { id, tagType, isRequired, isCompleted, selectedTagValues = [], suggestedTagValues, updateMethod } = tag;
  // The value last received from the parent, kept only to notice when another one arrives.
  const [known, setKnown] = useState(automationRuleCurrentValue);
  const [ofRule, setOfRule] = useState(automationRuleCurrentValue);
  // A new value from the parent replaces the local choice during rendering, before the old one can
  // be shown. The comparison is by identity, so an equal object built anew in each render of the
  // parent would discard the choice as well.
  if (known !== automationRuleCurrentValue) {
    setKnown(automationRuleCurrentValue);
    setOfRule(automationRuleCurrentValue);
  }
  // The field's own values come first here. For the selector of a rule it is the other way round:
  // there the rule's values win whenever there are any to read.
  const values = selectedTagValues.length || !ofRule ? selectedTagValues : valuesOf(ofRule);
  return (
    <SelectionField
      label={getLabel({ name: tagType.name, isRequired, isCompleted, isLocked, highlight: highlightRequiredField })}
      value={getValueDisplayed(values[0]?.value, values.length, isLocked)}
      placeholder={placeholder}
      helpMessage={
        updateMethod === TagUpdateMethod.AUTO && (
          <Text.Caption
            color={colors.success}
            style={{ alignSelf: "flex-end", paddingHorizontal: 24, paddingBottom: 8 }}
          >
            *This field has been auto-categorized by AI
          </Text.Caption>
        )
      }
      locked={isLocked}
      hideSeparator={hideSeparator}
      onPress={() =>
        openScreen("CustomTagSelector", {
          ...selector,
          tagId: id,
          tagTypeId: tagType.id,
          transactionId: parentId,
          callback,
          currentTagValues:
            variant === TagFieldVariant.AUTOMATION_RULES && ofRule ? valuesOf(ofRule) : selectedTagValues,
          suggestedTagValues,
          variant,
          // Stands in for the parent's callback, which is called after the row has taken over the
          // choice. Without the first step the row would show the old values until the parent
          // passed new ones.
          automationRulesTagValuesSelected(selected) {
            setOfRule(selected);
            automationRulesTagValuesSelected?.(selected);
          },
        })
      }
    />
  );
}
