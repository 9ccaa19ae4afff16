import { useState } from "react";
import { ToastType, useShowToast } from "../alerts";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { useIsMounted } from "../screenHooks/useIsMounted";
import { type AutomationRuleTagValues, type TagCallback, TagFieldVariant } from "./tagCallback";
import type { TagValueModel } from "./tagFieldModels";
import type { useCustomTagSelectorData } from "./useCustomTagSelectorData";

/** What a selector of values does with a choice. */
export type SaveOptions = {
  /** A purchase that exists. Without one nothing is asked about a value before it is handed over. */
  transactionId?: string;
  budgetId?: string;
  callback?: TagCallback;
  doPrompt?: boolean;
  variant?: TagFieldVariant;
  automationRulesTagValuesSelected?(selected: AutomationRuleTagValues): void;
};

type Field = { tagTypeId: string; name: string; isMultiSelect: boolean };
type Data = Pick<
  ReturnType<typeof useCustomTagSelectorData>,
  "sectionOf" | "isDeleted" | "addRecentTagValue" | "removeRecentTagValue"
>;

const idsOf = (values: readonly TagValueModel[]) => values.map(({ id }) => id);

/** Closes the selector and hands the choice over. Whatever can't be saved is said, wherever somebody is by then. */
export function useSaveTagValues(field: Field, data: Data, options: SaveOptions) {
  const { tagTypeId, name, isMultiSelect } = field;
  const { transactionId = "", budgetId, callback, doPrompt, variant = TagFieldVariant.DEFAULT } = options;
  const { goBack } = useCoreNavigation();
  const isMounted = useIsMounted();
  const showToast = useShowToast();
  const showError = (text: string) => showToast({ text, type: ToastType.ERROR });
  const [checkedId, setCheckedId] = useState<string>();

  /** Whether a value that the phone or the purchase remembers can still be chosen. */
  async function isStillThere(value: TagValueModel): Promise<boolean> {
    setCheckedId(value.id);
    const isDeleted = await data.isDeleted(value);
    if (!isMounted()) return false;
    setCheckedId(undefined);
    if (isDeleted) {
      showError("The value selected is no longer valid, please make another selection.");
      void data.removeRecentTagValue(tagTypeId, value);
    } else if (isDeleted === undefined) showError("Failed to save field options.");
    return isDeleted === false;
  }

  async function handOver(values: readonly TagValueModel[], section: ReturnType<Data["sectionOf"]>) {
    if (!callback) return;
    const input = { transactionId, tagValueAssignments: [{ tagTypeId, tagValueIds: idsOf(values) }] };
    try {
      const hasSaidSo = await callback(input, values, doPrompt, section);
      if (hasSaidSo === false || hasSaidSo === null) {
        showToast({ text: values.length > 1 ? "Fields saved." : "Field saved." });
      }
      const [value] = values;
      if (value && !isMultiSelect && variant === TagFieldVariant.DEFAULT) {
        await data.addRecentTagValue(tagTypeId, value, budgetId);
      }
    } catch {
      showError("Failed to save field options.");
    }
  }

  return {
    /** Of the value that is being looked up. */
    checkedId,
    /** Resolves to false when the choice can't be made, and the selector stays. */
    async save(values: readonly TagValueModel[]): Promise<boolean> {
      const [value] = values;
      const section = value ? data.sectionOf(value) : "other";
      const isForRule = variant === TagFieldVariant.AUTOMATION_RULES;
      const isRemembered = value && section !== "other" && !isMultiSelect;
      if (isRemembered && (isForRule || (transactionId && callback)) && !(await isStillThere(value))) return false;
      if (isForRule) {
        options.automationRulesTagValuesSelected?.({
          tagTypeName: name,
          tagTypeId,
          tagValueIds: idsOf(values),
          tagValues: values.map((chosen) => chosen.value),
        });
      }
      goBack();
      void handOver(values, section);
      return true;
    },
  };
}
