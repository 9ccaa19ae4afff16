/*
 * Two screens for choosing a day of the month, both built on DaySelector, which holds the chosen
 * day and passes it to BillingDayScreen as billingDayOfMonth. The calendar works in whole dates,
 * so days are turned into dates of the present month and back into bare numbers. The screens
 * differ in their last selectable day, their notes and, for two bills a month, a line with both
 * days.
 */
import dayjs from "dayjs";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { getOrdinalNumber } from "~/app/core/formatting";
import { CalendarDatePicker, StyledText } from "~/lumbrel/src";
import { BillingDayScreen } from "./BillingDayScreen";

type DaySelectorProps = {
  billingFrequency: string;
  title: string;
  notes?: string[];
  /**
   * The last day on offer: 28 is found in every month, and 14 puts the second bill on day 28 at
   * the latest.
   */
  lastDay: number;
  children?(day: number): ReactNode;
};

/** The days of the month that it is now stand for those of each month. */
function DaySelector({ billingFrequency, title, notes = [], lastDay, children }: DaySelectorProps) {
  // Starts on the first, so there is a day to save before anything is pressed.
  const [day, choose] = useState(1);
  // In March, day 9 becomes 9 March at midnight, and date.date() later gives 9 again.
  const dateOf = (day: number) => dayjs().date(day).startOf("day").toDate();
  return (
    <BillingDayScreen
      title={title}
      notes={[
        ...notes,
        "If these dates fall on a weekend or bank holiday, you’ll be billed the following business day.",
      ]}
      cycle={{ billingFrequency, billingDayOfMonth: day }}
    >
      {children?.(day)}
      <CalendarDatePicker
        startDate={dateOf(day)}
        minDate={dateOf(1)}
        maxDate={dateOf(lastDay)}
        hideHeaderTitle
        onDateChange={(date) => date && choose(date.date())}
      />
    </BillingDayScreen>
  );
}

export const BillingDayOfTheMonthSelector = ({ billingFrequency }: { billingFrequency: string }) => (
  <DaySelector billingFrequency={billingFrequency} title="Select a bill date" lastDay={28} />
);

/** The second bill of a month comes 14 days after the first. */
export const BillingSemiMonthlySelector = ({ billingFrequency }: { billingFrequency: string }) => (
  <DaySelector
    billingFrequency={billingFrequency}
    title="Select your first bill date"
    notes={["Your second bill date is automatically selected based on your first bill date."]}
    lastDay={14}
  >
    {(day) => (
      <View
        style={{ flexDirection: "row", justifyContent: "space-between", paddingHorizontal: 24, paddingVertical: 16 }}
      >
        <StyledText.BodyMedium>Bill dates</StyledText.BodyMedium>
        <StyledText.BodyMediumEmphasis>
          {`${getOrdinalNumber(day)} and ${getOrdinalNumber(day + 14)}`}
        </StyledText.BodyMediumEmphasis>
      </View>
    )}
  </DaySelector>
);
