/*
 * A bottom sheet with the intervals at which a budget can reset, cut down to the group's own when
 * there is one.
 */
import { useCoreNavigation } from "~/app/core/navigation";
import type { PeriodInterval } from "~/generated/api";
import { BottomSheetSelectList } from "~/lumbrel/src";
import { intervalLabel } from "./intervals";

type IntervalTypeDialogProps = {
  selectedInterval: PeriodInterval;
  /** Also days, weeks and "Never". */
  allowDailyWeeklyOptions?: boolean;
  /** The group's, with which the budget resets. */
  groupInterval?: PeriodInterval;
  onChange(interval: PeriodInterval): void;
};

/**
 * The short list is cut out of this one by position, from index 2 up to but not including 5, which
 * gives monthly, quarterly and yearly. Whoever adds or moves an entry has to adjust that cut.
 */
const all: readonly PeriodInterval[] = ["DAILY", "WEEKLY", "MONTHLY", "QUARTERLY", "YEARLY", "NONE"];

/** Asks how often a budget begins anew. */
export function IntervalTypeDialog({
  selectedInterval,
  allowDailyWeeklyOptions,
  groupInterval,
  onChange,
}: IntervalTypeDialogProps) {
  const { goBack } = useCoreNavigation();
  const rows = (allowDailyWeeklyOptions ? all : all.slice(2, 5)).map((key) => ({ key, label: intervalLabel(key) }));
  // With a group's interval this is the only row, even if days and weeks are allowed, and choosing
  // it reports that interval. Without one it is undefined, and the usual rows are shown.
  const asGroup = groupInterval && {
    key: groupInterval,
    label: `Recurring with parent group (${intervalLabel(groupInterval)})`,
    caption: "The same amount of time as the group that this budget is within",
  };
  return (
    <BottomSheetSelectList
      isStep
      title="Reset period"
      subTitle="How often do you want your limit to reset?"
      rows={asGroup ? [asGroup] : rows}
      selectedItem={{ key: selectedInterval }}
      onChange={({ key }) => onChange(key)}
      navigationDismiss={goBack}
    />
  );
}
