/*
 * Lists the five weekdays and keeps the chosen one in state, from which both the selected row and
 * the cycle passed to BillingDayScreen are drawn. Nothing is sent from here; the Save button of
 * that screen takes whatever is chosen at the time.
 */
import { Fragment, useState } from "react";
import type { WeekdayType } from "~/generated/api";
import { Divider, ListItem, StyledText } from "~/lumbrel/src";
import { BillingDayScreen } from "./BillingDayScreen";
import { BillingDayOfWeek } from "./billingCycles";

const weekdays: WeekdayType[] = ["MON", "TUE", "WED", "THU", "FRI"];

export function BillingDayOfTheWeekSelector({ billingFrequency }: { billingFrequency: string }) {
  // Monday is chosen from the start, so Save has a day without a press on any row.
  const [billingDayOfWeek, choose] = useState<WeekdayType>("MON");
  return (
    <BillingDayScreen
      title="Select the day of the week"
      notes={["If these dates fall on a bank holiday, you’ll be billed the following business day."]}
      cycle={{ billingFrequency, billingDayOfWeek }}
    >
      {weekdays.map((day) => (
        <Fragment key={day}>
          <ListItem.Normal
            title={<StyledText.BodyMediumEmphasis>{BillingDayOfWeek(day)}</StyledText.BodyMediumEmphasis>}
            isSelected={day === billingDayOfWeek}
            onPress={() => choose(day)}
          />
          <Divider />
        </Fragment>
      ))}
    </BillingDayScreen>
  );
}
