/*
 * Draws one month as rows of day buttons between two arrows that turn the page, and tells the
 * caller what a press on a day changes. The month in view, the day last reached and the fitted
 * size of the numbers are its own state; the chosen days come from outside, and the look of each
 * day is derived from them at every render. A press goes through picksFor and an arrow key through
 * step. Both set the reached day, whose button then takes the focus.
 */
import dayjs, { type Dayjs } from "dayjs";
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from "react";
import { Text, View } from "react-native";
import { useFittingText } from "~/platform/fittingText";
import { Touchable } from "../../../interaction/Touchable";
import { CaretLeftIcon } from "../../../orvane/foundation/icon/icons/CaretLeftIcon";
import { CaretRightIcon } from "../../../orvane/foundation/icon/icons/CaretRightIcon";
import { createTextComponent } from "../../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../../theme/vessraTheme";
import { type DateRange, type DayLook, lookOf, type PickKind, picksFor, weeksOf } from "./days";

const Title = createTextComponent("calendarTitle", "basic");
const Weekday = createTextComponent("calendarHeader", "basic");
const Day = createTextComponent("calendarText", "basic");

const widestDay = "30";
const weekdays = ["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"];

/** How many days an arrow key goes. */
const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

type CalendarProps = {
  /**
   * A start without an end is a single date or a range still open; picksFor tells the two apart by
   * isRange.
   */
  chosen: DateRange;
  isRange: boolean;
  /**
   * With a range open, a pick before its start makes the old start the end. Without this, such a
   * pick becomes the new start.
   */
  allowBackward: boolean;
  /**
   * Both limits can be picked themselves: the comparison is by day and strict.
   */
  minDate?: Date;
  maxDate?: Date;
  /**
   * Read at the first render alone, and not moved into the limits.
   */
  initialDate?: Date;
  /** Only the days are seen. */
  hideTitles: boolean;
  /**
   * One press may call this twice, as when a new start takes back the old end: the day with
   * "START_DATE", then null with "END_DATE".
   */
  onPick(day: Dayjs | null, kind: PickKind): void;
};

/** One month at a time. The chosen days belong to the caller. */
export function Calendar({ chosen, initialDate, minDate, maxDate, hideTitles, onPick, ...mode }: CalendarProps) {
  const { colors, fonts } = useVessraTheme();
  const styles = useStyles();
  const size = fonts.calendarText.fontSize ?? 16;
  const [daySize, setDaySize] = useState(size);
  const widest = useFittingText(widestDay, size, setDaySize);
  // The unit matters: with 5 March as the minimum, 4 March is too early as a day, but March is not
  // too early as a month, so one can still turn back to it.
  const isTooEarly = (day: Dayjs, unit: "day" | "month") => !!minDate && day.isBefore(minDate, unit);
  const isTooLate = (day: Dayjs, unit: "day" | "month") => !!maxDate && day.isAfter(maxDate, unit);
  const isOpen = (day?: Dayjs) => !!day && !isTooEarly(day, "day") && !isTooLate(day, "day");
  // Worked out once, so a later change of the chosen days doesn't turn the page under the user.
  // Without an initial date or a start, today counts, moved to the limit it lies beyond: with a
  // maximum of 20 March 2024 the calendar opens on March 2024 and not on a month without a day to
  // pick.
  const [month, setMonth] = useState(() => {
    const today = dayjs();
    const nearest = isTooEarly(today, "day") ? minDate : isTooLate(today, "day") ? maxDate : today;
    return dayjs(initialDate ?? chosen.start ?? nearest).startOf("month");
  });
  /** Where the arrow keys or the last pick have led. */
  const [reached, setReached] = useState<Dayjs>();
  const weeks = weeksOf(month);
  // The gaps before the first and after the last day drop out too, as isOpen refuses undefined.
  const openDays = weeks.flat().filter(isOpen);
  // Gives back the very object from weeks, not an equal one, because the buttons below are
  // compared with it by ===.
  const amongOpen = (day?: Dayjs | Date | null) => openDays.find((one) => !!day && one?.isSame(day, "day"));
  /** All days are one stop for the Tab key. */
  const stop = amongOpen(reached) ?? amongOpen(chosen.start) ?? amongOpen(dayjs()) ?? openDays[0];
  // Hears the keys of the focused day as they bubble up to its row. Keys without a step, such as
  // Tab and Enter, pass untouched.
  const step = (event: KeyboardEvent) => {
    const days = steps[event.key];
    if (!days || !stop) return;
    // Comes before the check of the limits, so that the page doesn't scroll at the last open day
    // either.
    event.preventDefault();
    const next = stop.add(days, "day");
    // Past a limit the focus stays put instead of going to the nearest open day: from 28 March
    // with a maximum of 2 April, ArrowDown would be 4 April and does nothing.
    if (!isOpen(next)) return;
    setReached(next);
    // A step may leave the month, as from 31 March to 1 April. The page turns in the same update,
    // so the button that is to take the focus is there.
    setMonth(next.startOf("month"));
  };

  const turn = (label: string, step: 1 | -1) => {
    const next = month.add(step, "month");
    const Icon = step === 1 ? CaretRightIcon : CaretLeftIcon;
    // Compared by month, so the arrow stops working when no day of the next page could be picked.
    const isLast = step === 1 ? isTooLate(next, "month") : isTooEarly(next, "month");
    return (
      <Touchable
        accessibilityLabel={label}
        disabled={isLast}
        onPress={() => {
          // Otherwise, on turning away and back, the reached day would appear anew and pull the
          // focus from the arrow.
          setReached(undefined);
          setMonth(next);
        }}
        style={[styles.turn, isLast && styles.dimmed]}
      >
        <Icon fill={colors.iconSecondary} />
      </Touchable>
    );
  };
  return (
    <View>
      {/* Measured for all days: each by itself would get a size of its own. */}
      <Day ref={widest} aria-hidden numberOfLines={1} style={[styles.date, styles.measured]}>
        {widestDay}
      </Day>
      <View style={styles.header}>
        {turn("Previous month", -1)}
        <Title accessibilityLiveRegion="polite" style={[styles.title, hideTitles && styles.unseen]}>
          {month.format("MMMM YYYY")}
        </Title>
        {turn("Next month", 1)}
      </View>
      {!hideTitles && (
        <View style={styles.week}>
          {weekdays.map((name) => (
            <Weekday key={name} accessibilityLabel={name} style={styles.weekday}>
              {name[0]}
            </Weekday>
          ))}
        </View>
      )}
      {weeks.map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a month never change places
        <View key={row} onKeyDown={step} style={styles.week}>
          {week.map((day, column) =>
            day ? (
              <DayButton
                key={day.date()}
                day={day}
                size={daySize}
                look={lookOf(day, chosen)}
                isDisabled={!isOpen(day)}
                isStop={day === stop}
                isReached={day === amongOpen(reached)}
                onPress={() => {
                  setReached(day);
                  // All picks are worked out from the range as it was before the press, so what
                  // onPick changes in the caller can't affect the second one.
                  for (const [picked, kind] of picksFor(day, chosen, mode)) onPick(picked, kind);
                }}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: nor do the gaps
              <View key={`gap ${column}`} style={styles.cell} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

type DayButtonProps = {
  day: Dayjs;
  /** Of its number. */
  size: number;
  look: DayLook;
  isDisabled: boolean;
  /**
   * True for one day at most, which alone gets tabIndex 0; the others can be focused by code or
   * pointer but are skipped by Tab.
   */
  isStop: boolean;
  isReached: boolean;
  onPress(): void;
};

function DayButton({ day, size, look, isDisabled, isStop, isReached, onPress }: DayButtonProps) {
  const button = useRef<View>(null);
  // Runs when a day becomes the reached one, not at each render, so a later render doesn't fetch
  // back a focus that has moved on. When the calendar opens no day is reached, so it leaves the
  // focus alone.
  useLayoutEffect(() => {
    if (isReached) button.current?.focus();
  }, [isReached]);
  const { colors, fonts, mode } = useVessraTheme();
  const styles = useStyles();
  const isToday = day.isSame(dayjs(), "day");
  const isEnd = look === "only" || look === "start" || look === "end";

  // The last match wins: an end of the range outside the limits keeps the colour that is read on
  // its filled disc, not the dimmed one.
  let color = colors.basic;
  if (isDisabled) color = colors.neutralSubNeutral;
  if (isEnd || (isToday && mode === "dark")) color = colors.background;
  return (
    <Touchable
      ref={button}
      tabIndex={isStop ? 0 : -1}
      accessibilityLabel={day.format("dddd, MMMM D, YYYY")}
      aria-pressed={look !== "plain"}
      aria-current={isToday ? "date" : undefined}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.cell}
    >
      {look !== "plain" && look !== "only" && <View style={[styles.band, bands[look]]} />}
      <View style={[styles.disc, isToday && styles.today, isEnd && styles.end]}>
        <Text numberOfLines={1} style={[fonts.calendarText, styles.date, { color, fontSize: size }]}>
          {day.date()}
        </Text>
      </View>
    </Touchable>
  );
}

/** The band that joins the days of a range: from the middle of the first to the middle of the last. */
const bands = { start: { left: "50%" }, between: {}, end: { right: "50%" } } as const;

/**
 * The band is as high as the disc, and its top of 2 centres it in a cell of 44: (44 - 40) / 2.
 * These numbers have to change together.
 */
const discSize = 40;

/**
 * Where today is also an end of the range, the colour of the end shows, as DayButton lists that
 * style last.
 */
const useStyles = createVessraThemedStyles(({ colors }) => ({
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingHorizontal: 16 },
  title: { flexShrink: 1, textAlign: "center" },
  turn: { width: 44, height: 44 },
  dimmed: { opacity: 0.3 },
  unseen: { opacity: 0 },
  week: { flexDirection: "row", paddingHorizontal: 16 },
  weekday: { flex: 1, textAlign: "center", paddingVertical: 12 },
  cell: { flex: 1, height: 44 },
  band: { position: "absolute", left: 0, right: 0, top: 2, height: discSize, backgroundColor: colors.successSoft },
  disc: {
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  date: { width: discSize - 6, textAlign: "center" }, // large letters would run into the next day
  measured: { position: "absolute", opacity: 0 },
  today: { backgroundColor: colors.accent },
  end: { backgroundColor: colors.success },
}));
