import { useState } from "react";
import { View } from "react-native";
import { CalendarDatePicker } from "../calendar/CalendarDatePicker";

export default { title: "Vessra/inputs/CalendarDatePicker" };

export function Range() {
  const [start, setStart] = useState<Date | undefined>(new Date(2024, 2, 5));
  const [end, setEnd] = useState<Date | undefined>(new Date(2024, 2, 13));
  return <CalendarDatePicker isDateRange startDate={start} endDate={end} setStartDate={setStart} setEndDate={setEnd} />;
}

export function Single() {
  const [date, setDate] = useState<Date | undefined>();
  return (
    <View style={{ flex: 1 }}>
      <CalendarDatePicker startDate={date} setStartDate={setDate} minDate={new Date()} />
      <CalendarDatePicker startDate={new Date(2024, 2, 5)} hideHeaderTitle />
    </View>
  );
}
