/*
 * Shows the calendar in its single-date and range modes, with limits, without its header and from
 * a later starting date. One wrapper holds the two dates for the stories, which differ just in the
 * props they pass.
 */
import dayjs from "dayjs";
import { type ComponentProps, useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { CalendarDatePicker } from "../calendar/CalendarDatePicker";

export default { title: "Vessra/CalendarPicker" };

/**
 * The dates and setters follow the spread, so a story can't replace them.
 */
function CalendarPicker(props: ComponentProps<typeof CalendarDatePicker>) {
  // Both dates begin undefined, so a story opens with nothing chosen.
  const [startDate, setStartDate] = useState<Date>();
  const [endDate, setEndDate] = useState<Date>();
  return (
    <Page ground="background">
      <CalendarDatePicker
        {...props}
        startDate={startDate}
        endDate={endDate}
        setStartDate={setStartDate}
        setEndDate={setEndDate}
      />
    </Page>
  );
}

export const SingleDate = () => <CalendarPicker />;
/**
 * The limit is the moment of rendering, so it moves along with the day the story is viewed.
 */
export const SingleDateWMaxDate = () => <CalendarPicker maxDate={new Date()} />;
SingleDateWMaxDate.storyName = "Single Date w/ max date";
export const SingleDateWMinDate = () => <CalendarPicker minDate={new Date()} />;
SingleDateWMinDate.storyName = "Single Date w/ min date";
export const DateRange = () => <CalendarPicker isDateRange />;
export const HideHeader = () => <CalendarPicker hideHeaderTitle />;
export const DateRangeWithBackwardRange = () => <CalendarPicker isDateRange allowBackwardRangeSelect />;
DateRangeWithBackwardRange.storyName = "Date Range with backward range";
/**
 * A month that is too short gives its last day: two months after 31 December is the end of
 * February.
 */
export const InitialDateInFuture = () => <CalendarPicker initialDate={dayjs().add(2, "month").toDate()} />;
InitialDateInFuture.storyName = "Initial date in future";
