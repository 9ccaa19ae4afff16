/*
 * Offers two radio rows, never and a date, and reports the choice in whole seconds. Never is
 * chosen on the spot, while the date row opens the calendar screen and waits for a day to come
 * back. Both ways end in the same function. The calendar works with `Date` objects, so times are
 * converted on the way in and out.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { CaretRightIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretRightIcon";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles, useOrvaneTheme } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { FieldSeparator } from "~/lumbrel/src/vessra/fields/FieldSeparator";
import { SubPageHeader } from "../../headers/SubPageHeader";
import { openScreen } from "../../navigation/openScreen";
import { useCoreNavigation } from "../../navigation/useCoreNavigation";
import { expiryDay, expiryHour } from "./expiryDay";

export type AutoRetirePickerParams = {
  /** In whole seconds; 0 and nothing mean never. */
  expiresAt?: number | null;
  /**
   * Only handed on to the calendar; an expiry that comes in isn't compared with it.
   */
  maxDate?: Date;
  onChange(expiresAt: number): void;
};

/** Lets somebody choose the day at whose end something retires. The first choice closes the screen. */
export function AutoRetirePicker({ expiresAt: initial, maxDate, onChange }: AutoRetirePickerParams) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  const { goBack } = useCoreNavigation();
  // A copy of its own, so the check mark can move as soon as a choice is made. A later change of
  // the param isn't taken over.
  const [expiresAt, setExpiresAt] = useState(initial);

  // Expects whole seconds or 0. The caller is told before the screen is left, so the form already
  // has the value when it comes back into sight.
  const choose = (next: number) => {
    setExpiresAt(next);
    onChange(next);
    goBack();
  };
  // The calendar is asked to begin at tomorrow, so that the end of a chosen day lies ahead.
  // Without an expiry it gets no start date.
  const openCalendar = () =>
    openScreen("CalendarPicker", {
      minDate: dayjs().add(1, "day").toDate(),
      maxDate,
      startDate: expiresAt ? dayjs.unix(expiresAt).toDate() : null,
      // An empty answer changes nothing and leaves this screen open. March 20, 2040 becomes
      // 11:59:59 PM of that day in the device's time zone; `unix()` drops the milliseconds.
      onDateChange: (day) => day && choose(dayjs(day).endOf("day").unix()),
    });
  // The capital letter makes JSX take it for a component. The word is emphasised while never is
  // the current choice, which covers 0, null and undefined alike.
  const Never = expiresAt ? StyledText.BodyMedium : StyledText.BodyMediumEmphasis;
  return (
    <View style={styles.screen}>
      <SubPageHeader title="Expires" navigationDismiss={goBack} />
      <Divider />
      <PressableHighlight
        accessibilityRole="radio"
        accessibilityState={{ checked: !expiresAt }}
        onPress={() => choose(0)}
        testID="never"
        style={styles.row}
      >
        <Never>Never</Never>
        {!expiresAt && <CheckIcon />}
      </PressableHighlight>
      <FieldSeparator />
      <PressableHighlight
        accessibilityRole="radio"
        accessibilityState={{ checked: !!expiresAt }}
        onPress={openCalendar}
        testID="select a date"
        style={styles.row}
      >
        <View>
          <StyledText.BodyMediumEmphasis color={colors.action}>
            {expiresAt ? expiryDay(expiresAt) : "(Select a date)"}
          </StyledText.BodyMediumEmphasis>
          <StyledText.BodySmall>{expiryHour(expiresAt)}</StyledText.BodySmall>
        </View>
        {expiresAt ? <CheckIcon /> : <CaretRightIcon />}
      </PressableHighlight>
    </View>
  );
}

/**
 * A minimum height and not a fixed one, so the date row with its two lines can grow with larger
 * text.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  screen: { flex: 1 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 64,
    paddingHorizontal: spacing.spacing3x,
    paddingVertical: spacing.spacing1x,
  },
}));
