import dayjs from "dayjs";
import { useEffect, useRef } from "react";

interface Props {
  /** Where the picker begins. */
  date: Date;
  minimumDate: Date;
  maximumDate: Date;
  onPick(date: Date): void;
  /** The picker was left without a date. */
  onCancel(): void;
  accentColor?: string;
  testID?: string;
}

const dayOf = (date: Date) => dayjs(date).format("YYYY-MM-DD");

/** The phone's own date picker, which opens as soon as this is drawn, at this place. Days begin at midnight here. */
export function DatePicker({ date, minimumDate, maximumDate, onPick, onCancel, accentColor, testID }: Props) {
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => {
    input.current?.focus({ preventScroll: true });
    // Browsers open it only for a press; without one the field itself has to do.
    if (navigator.userActivation?.isActive) input.current?.showPicker();
  }, []);
  return (
    <input
      ref={input}
      type="date"
      aria-label="Date"
      data-testid={testID}
      defaultValue={dayOf(date)}
      min={dayOf(minimumDate)}
      max={dayOf(maximumDate)}
      onChange={({ currentTarget: { value } }) => (value ? onPick(dayjs(value).toDate()) : onCancel())}
      onBlur={onCancel}
      style={{ ...place, accentColor }}
    />
  );
}

const place = { position: "absolute", inset: 0, opacity: 0, fontSize: 16 } as const;
