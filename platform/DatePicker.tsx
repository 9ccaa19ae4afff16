import dayjs from "dayjs";
import { useEffect, useRef } from "react";

interface Props {
  /** Where the picker begins. */
  date: Date;
  minimumDate: Date;
  maximumDate: Date;
  /** Hears of each date that is picked: some phones tell of every turn of the month or year. */
  onPick(date: Date): void;
  onFocusChange(hasFocus: boolean): void;
  accessibilityLabel?: string;
  accentColor?: string;
  testID?: string;
}

const dayOf = (date: Date) => dayjs(date).format("YYYY-MM-DD");

/**
 * The phone's own date picker. It lies unseen over the element that shows the date, so that a press there opens it as
 * any other date field. When it closes no browser tells, but the next press opens it again.
 */
export function DatePicker({ date, minimumDate, maximumDate, onPick, onFocusChange, ...props }: Props) {
  const input = useRef<HTMLInputElement>(null);
  const day = dayOf(date);
  /** Also after a date that the form has refused. */
  const beginAtDate = () => {
    if (input.current && input.current.value !== day) input.current.value = day;
  };
  useEffect(beginAtDate, [day]);
  return (
    <label style={cover}>
      <input
        ref={input}
        type="date"
        aria-label={props.accessibilityLabel ?? "Date"}
        data-testid={props.testID}
        defaultValue={day}
        min={dayOf(minimumDate)}
        max={dayOf(maximumDate)}
        onChange={({ currentTarget: { value, validity } }) => {
          if (value && validity.valid) onPick(dayjs(value).toDate()); // a year that is being typed begins in antiquity
        }}
        onClick={() => {
          beginAtDate();
          if (navigator.userActivation?.isActive) input.current?.showPicker(); // on a computer a press doesn't do it
        }}
        onFocus={() => onFocusChange(true)}
        onBlur={() => {
          beginAtDate();
          onFocusChange(false);
        }}
        style={{ ...place, accentColor: props.accentColor }}
      />
    </label>
  );
}

const cover = { position: "absolute", inset: 0, opacity: 0, cursor: "pointer" } as const;
/** Where a row shows its value: a computer unfolds its calendar from here. */
const place = { position: "absolute", left: "40%", width: "60%", height: "100%", fontSize: 16 } as const;
