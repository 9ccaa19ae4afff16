/*
 * Keeps a chosen day to itself until somebody presses Done, then hands it to the caller in seconds
 * and goes back. The footer button does the same with null, and the header's back button leaves
 * without reporting anything.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { CalendarDatePicker, FooterButton, NavigationButton } from "~/lumbrel/src";

type FundExpirationDatePickerProps = {
  /** In seconds. */
  selectedDate: number;
  /** Is given nothing for funds that never expire. */
  setExpirationDate(expiresAt: number | null): void;
};

/** Lets somebody choose until when funds can be spent. */
export function FundExpirationDatePicker({ selectedDate, setExpirationDate }: FundExpirationDatePickerProps) {
  const { goBack } = useCoreNavigation();
  const [expiresAt, setExpiresAt] = useState(selectedDate);
  // Made once by the state initializer, so the earliest day that can be chosen stays the same
  // object through later renders.
  const [now] = useState(() => new Date());
  // Both ways of finishing come through here, so the caller has the value before the screen
  // closes.
  const finish = (chosen: number | null) => {
    setExpirationDate(chosen);
    goBack();
  };
  return (
    <View style={styles.fill}>
      <SubPageHeader
        title="Select Expiration Date"
        navigationDismiss={goBack}
        RightComponent={<NavigationButton.Done onPress={() => finish(expiresAt)} />}
      />
      <View style={styles.fill}>
        <CalendarDatePicker
          minDate={now}
          startDate={dayjs.unix(expiresAt).toDate()}
          onDateChange={(day) => day && setExpiresAt(day.unix())}
        />
      </View>
      <FooterButton label="No expiration" onPress={() => finish(null)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
