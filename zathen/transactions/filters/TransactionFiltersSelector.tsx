/*
 * Shows the options of one filter plus "All" as a list where a tap is the answer: it reports the
 * value and goes back, with no Done in between.
 */
import { MoreSpacer } from "~/app/core/components";
import { FilterSelector } from "~/app/core/filters";
import { useCoreNavigation } from "~/app/core/navigation";
import { listFilters } from "~/app/core/transactions";
import { ListItem, ListSelector } from "~/lumbrel/src";
import type { PickerParams } from "./filterDraft";

type TransactionFiltersSelectorParams = PickerParams & { title: string; filterKey: listFilters.SingleKey };

/** Lets somebody choose one option of a filter. The choice closes the screen. */
export function TransactionFiltersSelector({ title, filterKey, filters, onChange }: TransactionFiltersSelectorParams) {
  const { goBack } = useCoreNavigation();
  // An undefined value takes the filter away, which is what "All" amounts to.
  const all = { id: "All", value: undefined };
  // Texts double as ids, and the current option is found by them, so two options of a filter
  // mustn't share one.
  const options = [...listFilters.optionsOf(filterKey).map(({ text, value }) => ({ id: text, value })), all];
  const current = listFilters.optionIn(filters, filterKey)?.text ?? all.id;
  // Clear calls this with nothing, and an empty selection passes undefined. Both fall back to
  // "All".
  const choose = ({ value } = all as (typeof options)[number]) => {
    onChange({ [filterKey]: value });
    goBack();
  };
  return (
    <FilterSelector title={title} onCancelPress={goBack} onClearFilters={() => choose()}>
      <ListSelector
        items={options}
        multiSelect={false}
        selectedItems={options.filter(({ id }) => id === current)}
        onChange={([option]) => choose(option)}
        renderRow={({ id }, isSelected) => <ListItem.Small zero title={id} isSelected={isSelected} />}
        ListHeaderComponent={MoreSpacer.Standard}
      />
    </FilterSelector>
  );
}
