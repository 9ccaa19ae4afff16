/*
 * Lists the event types and hands the pressed one back to the filters screen through
 * setEventTypeFilter. A press on a row reports the type and then leaves the screen, while clearing
 * reports undefined and stays. ChoiceRow draws the rows here and is also used by the spender
 * selector.
 */
import { useState } from "react";
import { FilterSelector } from "~/app/core/filters";
import { useCoreNavigation } from "~/app/core/navigation";
import { ListItem, ListSelector, StyledText, ZeroState } from "~/lumbrel/src";
import { type EventTypeOption, eventTypeFilterOptions } from "../eventNames";

type BudgetHistoryEventTypesSelectorProps = {
  eventTypeFilter: EventTypeOption | undefined;
  setEventTypeFilter(eventType: EventTypeOption | undefined): void;
};

/** Made once, so that a press draws the pressed row alone. */
const renderRow = ({ label }: EventTypeOption, isSelected: boolean) => <ChoiceRow name={label} {...{ isSelected }} />;

/** A choice of a filter. */
export function ChoiceRow({ name, isSelected }: { name: string | null; isSelected: boolean }) {
  const Name = isSelected ? StyledText.BodyMediumEmphasis : StyledText.BodyMedium;
  return <ListItem.Normal title={<Name>{name}</Name>} isSelected={isSelected} />;
}

/** Asks for one kind of what happens to a budget. */
export function BudgetHistoryEventTypesSelector({
  eventTypeFilter,
  setEventTypeFilter,
}: BudgetHistoryEventTypesSelectorProps) {
  const { goBack } = useCoreNavigation();
  // The opener passes the filter once as a screen parameter, so this copy is what lets the row and
  // the clear button follow a change.
  const [chosen, setChosen] = useState(eventTypeFilter);
  const choose = (next: EventTypeOption | undefined) => {
    setChosen(next);
    setEventTypeFilter(next);
  };
  return (
    <FilterSelector
      title="Event types"
      onCancelPress={goBack}
      isClearDisabled={!chosen}
      onClearFilters={() => choose(undefined)}
    >
      <ListSelector
        multiSelect={false}
        items={eventTypeFilterOptions}
        selectedItems={chosen ? [chosen] : []}
        onChange={([next]) => {
          // An empty selection makes next undefined, which takes the filter away just as clearing
          // does.
          choose(next);
          goBack();
        }}
        renderRow={renderRow}
        ListEmptyComponent={<ZeroState.Filters value="event types" />}
        testID="select event type"
      />
    </FilterSelector>
  );
}
