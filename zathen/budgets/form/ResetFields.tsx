/*
 * Shows the row for a budget's reset interval and, for the longer calendar intervals, a row for
 * the month of the next reset and the periods that follow from it. Both rows open a dialog screen
 * and pass it the caller's callback, so the choice goes straight to the owner of the form, and
 * this component just renders what comes back as props.
 */
import { inWords } from "~/app/core/formatting";
import { openScreen } from "~/app/core/navigation";
import type { PeriodInterval } from "~/generated/api";
import { QuestionInputField } from "~/lumbrel/src";
import { intervalLabel, monthName, resetsByCalendar } from "./intervals";
import { PeriodDescription } from "./PeriodDescription";

/** What a group means for the budgets inside it. */
export function groupCaption(interval: PeriodInterval, groupInterval: PeriodInterval | undefined): string | undefined {
  // Outside a group there is nothing to explain, so the row gets no caption.
  if (!groupInterval) return;
  return interval === "NONE"
    ? `Funds will not reset ${inWords(groupInterval)}, but all remaining funds will carry over to the next period.`
    : "The same amount of time as the group that this budget is within";
}

type ResetFieldsProps = {
  /** Of the first row. */
  question: string;
  interval: PeriodInterval;
  groupInterval?: PeriodInterval;
  allowDailyWeeklyOptions?: boolean;
  caption?: string;
  disabled?: boolean;
  onIntervalChange(interval: PeriodInterval): void;
  /** 0 for January. */
  month: number | undefined;
  /** Missing where the month can't be chosen. */
  onMonthChange?(month: number): void;
  /** The group around the budget has periods of its own. */
  isInGroup: boolean;
};

/** How often a budget begins anew, and when next. */
export function ResetFields({
  question,
  interval,
  groupInterval,
  allowDailyWeeklyOptions,
  caption,
  disabled,
  onIntervalChange,
  month,
  onMonthChange,
  isInGroup,
}: ResetFieldsProps) {
  // Monthly periods need no starting month, so the month row and the list of periods are left out
  // for them. The separator under the first row depends on this as well.
  const isLong = resetsByCalendar(interval) && interval !== "MONTHLY";
  // Handed to the dialog as its route parameters, the callback included.
  const choose = { selectedInterval: interval, groupInterval, allowDailyWeeklyOptions, onChange: onIntervalChange };
  return (
    <>
      <QuestionInputField
        question={question}
        value={intervalLabel(interval)}
        caption={caption}
        captionLines={2}
        disabled={disabled}
        hideNavArrow={disabled}
        hideSeparator={!isLong}
        onPress={() => openScreen("intervalTypeDialog", choose)}
        testID="interval"
      />
      {isLong && !isInGroup && (
        <>
          {onMonthChange && (
            <QuestionInputField
              question="When do you want your limit to reset next?"
              value={monthName(month ?? 0)}
              onPress={() =>
                openScreen("intervalMonthDialog", {
                  selectedInterval: interval,
                  selectedMonth: month,
                  onChange: onMonthChange,
                })
              }
              testID="next reset"
            />
          )}
          <PeriodDescription periodInterval={interval} selectedMonth={month} />
        </>
      )}
    </>
  );
}
