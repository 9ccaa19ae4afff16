import type { SetValuesForTransactionInput } from "~/generated/api";
import type { TagValueModel } from "./tagFieldModels";
import type { TagSection } from "./useCustomTagSelectorData";

/**
 * Hands a field's new value to whoever owns the purchase, reimbursement or card, and saves it. It may promise whether it
 * has said so itself. A rejection means that the value isn't saved; the editor then says that.
 */
export type TagCallback = (
  input: SetValuesForTransactionInput,
  /** Those of a list to choose from, with their texts. */
  selectedValues?: readonly TagValueModel[] | null,
  doPrompt?: boolean | null,
  /** Where the value was found. */
  section?: TagSection,
) => unknown;

export enum TagFieldVariant {
  DEFAULT,
  /** The choice becomes a part of a rule, and is saved with it. */
  AUTOMATION_RULES,
}

/** What a rule fills a field with. */
export type AutomationRuleTagValues = {
  tagTypeName: string;
  tagTypeId: string;
  tagValueIds: string[];
  /** Their texts, in the same order. */
  tagValues: string[];
};
