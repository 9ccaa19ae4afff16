/*
 * Gives the shared sheet four public forms, which differ in their types and in whether several
 * choices are allowed. Each form just passes its props on to `SelectableListModalSheetBase`, which
 * holds the state and the behaviour.
 */
import type { ChoiceSection } from "./ChoiceList";
import { SelectableListModalSheetBase, type SelectableListModalSheetProps } from "./SelectableListModalSheetBase";

/**
 * Swaps the optional `data` for `sections`, which must then be given.
 */
type InSections<Props> = Omit<Props, "data"> & { sections: readonly ChoiceSection[] };

/**
 * Leaves out the props that matter only to a choice of several, so that passing them is a type
 * error.
 */
type SingleSelectProps = Omit<
  SelectableListModalSheetProps,
  "sections" | "allowMultiSelect" | "selectedValues" | "onItemsSelected"
>;
type MultiSelectProps = Omit<SelectableListModalSheetProps, "sections" | "selectedValue" | "onItemSelected">;

/**
 * `allowMultiSelect` isn't passed here, so the base falls back to false and a press both chooses
 * and closes.
 */
const SingleSelectableListModalSheet = (props: SingleSelectProps) => <SelectableListModalSheetBase {...props} />;
const SingleSelectableSectionedListModalSheet = (props: InSections<SingleSelectProps>) => (
  <SelectableListModalSheetBase {...props} />
);
const MultiSelectableListModalSheet = (props: MultiSelectProps) => (
  <SelectableListModalSheetBase allowMultiSelect {...props} />
);
const MultiSelectableSectionedListModalSheet = (props: InSections<MultiSelectProps>) => (
  <SelectableListModalSheetBase allowMultiSelect {...props} />
);

/** Sheets for one choice or several, from a plain list or one in sections. */
export const SelectableListModalSheet = {
  SingleSelect: SingleSelectableListModalSheet,
  SingleSelectSectioned: SingleSelectableSectionedListModalSheet,
  MultiSelect: MultiSelectableListModalSheet,
  MultiSelectSectioned: MultiSelectableSectionedListModalSheet,
};
