import dayjs, { type Dayjs } from "dayjs";
import { View } from "react-native";
import { SentenceButton } from "../../buttons/SentenceButton";
import { createVessraThemedStyles } from "../../theme/vessraTheme";
import { Calendar } from "./Calendar";
import { DateField } from "./DateField";
import type { PickKind } from "./days";

type CalendarDatePickerProps = {
  isDateRange?: boolean;
  /** The chosen day, or the first one of the range. */
  startDate?: Date | null;
  endDate?: Date | null;
  /** Are given nothing when the date is taken back. */
  setStartDate?(date?: Date): void;
  setEndDate?(date?: Date): void;
  /** Hears of every pick in place of the two setters. */
  onDateChange?(day: Dayjs | null, kind: PickKind): void;
  minDate?: Date;
  maxDate?: Date;
  /** The month that is seen first. */
  initialDate?: Date;
  /** The end of a range may be picked first. */
  allowBackwardRangeSelect?: boolean;
  hideClearButton?: boolean;
  /** Shows the days alone, without the names of the month and the weekdays. */
  hideHeaderTitle?: boolean;
  testID?: string;
};

const shown = (date?: Date | null) => (date ? dayjs(date).format("D MMM YYYY") : undefined);

/** A calendar for one date or a range of dates, which the caller holds. */
export function CalendarDatePicker({
  isDateRange = false,
  startDate,
  endDate,
  setStartDate,
  setEndDate,
  onDateChange,
  minDate,
  maxDate,
  initialDate,
  allowBackwardRangeSelect = false,
  hideClearButton,
  hideHeaderTitle = false,
  testID = "calendarDatePicker",
}: CalendarDatePickerProps) {
  const styles = useStyles();
  const pick = (day: Dayjs | null, kind: PickKind) => {
    if (onDateChange) onDateChange(day, kind);
    else if (kind === "START_DATE") setStartDate?.(day?.toDate());
    else setEndDate?.(day?.toDate());
  };
  const clear = () => {
    setStartDate?.();
    setEndDate?.();
  };
  return (
    <View style={styles.picker} testID={testID}>
      {isDateRange && (
        <View style={styles.fields}>
          <View style={styles.half}>
            <DateField label="Start" date={shown(startDate)} isActive={!startDate} />
          </View>
          <View style={styles.half}>
            <DateField label="End" date={shown(endDate)} isActive={!!startDate} />
          </View>
        </View>
      )}
      <Calendar
        chosen={{ start: startDate, end: isDateRange ? endDate : undefined }}
        isRange={isDateRange}
        allowBackward={allowBackwardRangeSelect}
        minDate={minDate}
        maxDate={maxDate}
        initialDate={initialDate}
        hideTitles={hideHeaderTitle}
        onPick={pick}
      />
      {isDateRange && !hideClearButton && (
        <SentenceButton.Danger disabled={!startDate} onPress={clear} style={styles.clear} testID="clear dates">
          Clear dates
        </SentenceButton.Danger>
      )}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  picker: { flex: 1, marginTop: spacing.defaultMargin },
  fields: { flexDirection: "row", marginBottom: spacing.defaultMargin },
  half: { flex: 1 },
  clear: { marginVertical: spacing.defaultMargin },
}));
