/*
 * Lets someone pick a date range for the history filter. Picked days stay in local state, and only
 * Done hands them to `onChange` and goes back; cancelling goes back without reporting.
 */
import { useState } from "react";
import { FilterSelector } from "~/app/core/filters";
import { useCoreNavigation } from "~/app/core/navigation";
import { CalendarDatePicker } from "~/lumbrel/src";
import type { HistoryFilters } from "../historyFilters";

type Range = Pick<HistoryFilters, "startDate" | "endDate">;
type BudgetHistoryDateRangePickerProps = Range & { onChange(range: Range): void };

/** Asks for the first and the last day, or for none. */
export function BudgetHistoryDateRangePicker({ onChange, ...before }: BudgetHistoryDateRangePickerProps) {
  const { goBack } = useCoreNavigation();
  // Starts from the current filter; later changes to the props do not reach this state.
  const [startDate, setStartDate] = useState(before.startDate);
  const [endDate, setEndDate] = useState(before.endDate);
  // Keeps Done disabled until something differs. Done also needs both days or neither, so clearing
  // both is a valid choice.
  const isUnchanged = startDate === before.startDate && endDate === before.endDate;
  return (
    <FilterSelector
      title="Date range"
      onCancelPress={goBack}
      isMultiSelect
      isDoneDisabled={!startDate !== !endDate || isUnchanged}
      onDonePress={() => {
        onChange({ startDate, endDate });
        goBack();
      }}
      showClearButton={false}
    >
      <CalendarDatePicker
        isDateRange
        startDate={startDate}
        endDate={endDate}
        setStartDate={setStartDate}
        setEndDate={setEndDate}
        maxDate={new Date()}
        allowBackwardRangeSelect
      />
    </FilterSelector>
  );
}
