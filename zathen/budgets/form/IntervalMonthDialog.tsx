/*
 * A bottom sheet with the months in which a budget can reset next, which reports the chosen one by
 * its number.
 */
import dayjs from "dayjs";
import { useCoreNavigation } from "~/app/core/navigation";
import type { PeriodInterval } from "~/generated/api";
import { BottomSheetSelectList } from "~/lumbrel/src";

type IntervalMonthDialogProps = {
  selectedInterval: PeriodInterval;
  /** 0 for January. */
  selectedMonth?: number;
  onChange(month: number): void;
};

/** Asks in which month a budget begins anew: one within its interval. */
export function IntervalMonthDialog({ selectedInterval, selectedMonth, onChange }: IntervalMonthDialogProps) {
  const { goBack } = useCoreNavigation();
  // The list begins with next month. In November a quarterly budget is offered December, January
  // and February, with the keys 11, 0 and 1; the labels name the year because the list can run
  // into the next one.
  const rows = Array.from({ length: selectedInterval === "QUARTERLY" ? 3 : 12 }, (_, index) => {
    const start = dayjs()
      .date(1)
      .add(index + 1, "month");
    // The list's keys are text, so onChange turns them back into numbers.
    return { key: String(start.month()), label: start.format("MMMM, YYYY") };
  });
  return (
    <BottomSheetSelectList
      isStep
      title="Next reset"
      subTitle="When do you want your limit to reset next?"
      rows={rows}
      selectedItem={{ key: String(selectedMonth) }}
      onChange={({ key }) => onChange(Number(key))}
      navigationDismiss={goBack}
    />
  );
}
