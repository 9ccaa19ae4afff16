/*
 * Edits the first and the last day in a draft and hands both over with Done. The calendar works
 * with dates and the filters with Unix seconds, so they are converted on the way in and out. Clear
 * empties the draft but leaves the screen open, so Done has to confirm it.
 */
import dayjs, { type Dayjs } from "dayjs";
import { useState } from "react";
import { FilterSelector } from "~/app/core/filters";
import { useCoreNavigation } from "~/app/core/navigation";
import { CalendarDatePicker } from "~/lumbrel/src";
import type { PickerParams } from "./filterDraft";

const dateOf = (seconds: number | null | undefined) => (seconds ? dayjs.unix(seconds).toDate() : undefined);
/**
 * The edge widens the range to whole days: one day chosen twice runs from 00:00:00 to 23:59:59
 * local time.
 */
const secondsOf = (date: Date | undefined, edge: (day: Dayjs) => Dayjs) => date && edge(dayjs(date)).unix();

/** Lets somebody choose the first and the last day. */
export function TransactionFiltersDateRangePicker({ filters, onChange }: PickerParams) {
  const { goBack } = useCoreNavigation();
  // Made once, because the dates are compared by identity below, and a new Date on each render
  // would never equal the draft.
  const [before] = useState(() => ({ start: dateOf(filters.dateStart), end: dateOf(filters.dateEnd) }));
  const [start, setStart] = useState(before.start);
  const [end, setEnd] = useState(before.end);
  const isUnchanged = start === before.start && end === before.end;
  return (
    <FilterSelector
      title="Date range"
      onCancelPress={goBack}
      isMultiSelect
      isDoneDisabled={!start !== !end || isUnchanged}
      onDonePress={() => {
        // Done is open to both days or neither, so no half range gets here.
        onChange({
          dateStart: secondsOf(start, (day) => day.startOf("day")),
          dateEnd: secondsOf(end, (day) => day.endOf("day")),
        });
        goBack();
      }}
      isCalendar
      clearButtonText="Clear Dates"
      onClearFilters={() => {
        setStart(undefined);
        setEnd(undefined);
      }}
    >
      <CalendarDatePicker
        isDateRange
        startDate={start}
        endDate={end}
        setStartDate={setStart}
        setEndDate={setEnd}
        maxDate={new Date()}
        allowBackwardRangeSelect
        hideClearButton
      />
    </FilterSelector>
  );
}
