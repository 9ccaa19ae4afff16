/*
 * Lists three billing frequencies and opens the matching day selector for the one pressed. The
 * cycle's constant travels along as billingFrequency, through the day selector and up to the
 * confirming sheet, so this list is where it is fixed for the whole flow.
 */
import { Fragment } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { Divider, ListItem, NavArrowMode, NavigationButton, StyledText } from "~/lumbrel/src";
import { MONTHLY_BILLING_CYCLE, TWICE_MONTHLY_BILLING_CYCLE, WEEKLY_BILLING_CYCLE } from "./billingCycles";

/**
 * Each name is also its row's key and must be unique. The daily and Net 25 cycles can't be chosen
 * here, not even by a company that has one.
 */
const frequencies = [
  {
    name: "Weekly",
    open: () => openScreen("BillingDayOfTheWeekSelector", { billingFrequency: WEEKLY_BILLING_CYCLE }),
  },
  {
    name: "Twice per month",
    open: () => openScreen("BillingSemiMonthlySelector", { billingFrequency: TWICE_MONTHLY_BILLING_CYCLE }),
  },
  {
    name: "Once per month",
    open: () => openScreen("BillingDayOfTheMonthSelector", { billingFrequency: MONTHLY_BILLING_CYCLE }),
  },
];

/** The first step to another billing cycle: how often. */
export function BillingFrequencySelector() {
  const { goBack } = useCoreNavigation();
  return (
    <FormScreen
      header={
        <SubPageHeader title="Select billing frequency" LeftComponent={<NavigationButton.Back onPress={goBack} />} />
      }
    >
      {frequencies.map(({ name, open }) => (
        <Fragment key={name}>
          <ListItem.Normal
            title={<StyledText.BodyMediumEmphasis>{name}</StyledText.BodyMediumEmphasis>}
            navArrowMode={NavArrowMode.Visible}
            onPress={open}
          />
          <Divider />
        </Fragment>
      ))}
    </FormScreen>
  );
}
