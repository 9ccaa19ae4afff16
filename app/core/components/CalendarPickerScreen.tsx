/*
 * Wraps the calendar in a screen with a header, and passes the caller's dates and limits on to it.
 * A `startDate` of null opens the calendar without an initial date. Choosing a day and dismissing
 * the header both leave through the same `goBack`.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { CalendarDatePicker } from "~/lumbrel/src/vessra/inputs/calendar/CalendarDatePicker";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

type Calendar = ComponentProps<typeof CalendarDatePicker>;

/** `onDateChange` is called once the screen has gone back. */
export type CalendarPickerParams = Pick<Calendar, "startDate" | "minDate" | "maxDate" | "onDateChange">;

/** Lets somebody choose a day. */
export function CalendarPickerScreen({ startDate, minDate, maxDate, onDateChange }: CalendarPickerParams) {
  const { goBack } = useCoreNavigation();
  return (
    <View style={styles.screen} testID="calendar picker">
      <SubPageHeader title="Select a date" navigationDismiss={goBack} />
      <Divider />
      <CalendarDatePicker
        initialDate={startDate ?? undefined}
        startDate={startDate}
        minDate={minDate}
        maxDate={maxDate}
        onDateChange={(day, kind) => {
          // Leaves before reporting, so that a caller who navigates in `onDateChange` isn't undone
          // by this `goBack`.
          goBack();
          onDateChange?.(day, kind);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
