/** Custom fields, and the values that people give them. */

export { DEFAULT_TAG_VALUES_FRAGMENT } from "./defaultTagValues";
export { TagField } from "./TagField";
export { TagFields } from "./TagFields";
export { TagNoteField } from "./TagNoteField";
export { TagSectionHeader } from "./TagSectionHeader";
export { type TagCallback, TagFieldVariant } from "./tagCallback";
export { CARD_TAG_FIELD_FRAGMENT, REIMBURSEMENT_TAG_FIELD_FRAGMENT, TAG_FIELD_FRAGMENT } from "./tagFieldFragments";
export {
  TagCellFragmentToModel,
  TagFieldFragmentToModel,
  type TagFieldModel,
  type TagValueModel,
} from "./tagFieldModels";
export { useFieldsNow } from "./useFieldsNow";
export { previewValues, useSetValuesForTransaction } from "./useSetValuesForTransaction";
