/*
 * Holds the wording for changing a budget's reset period: two fixed texts, and a question built
 * from the new interval.
 */
import { inWords } from "~/app/core/formatting";
import type { PeriodInterval } from "~/generated/api";

/** What somebody is told, or asked, before a budget resets at other times. */
export const intervalMessages = {
  otherInterval:
    "Member and vendor card funds in this budget will now reset at the same cadence as the budget reset period.",
  recurringToOnce:
    "Changing this budget's reset period to 'Never' will stop the auto reset for all recurring member and vendor cards. However, you will still be able to manually add funds to these cards.",
  // The interval's words go in twice, both times right after "reset", so what inWords gives has to
  // read well there.
  onceToRecurring(interval: PeriodInterval) {
    const often = inWords(interval);
    return `You are changing this budget to now reset ${often}. Do you want member and vendor card funds to automatically reset ${often} based on what’s assigned to them today? Owners and members with ‘shared funds’ will not be affected.`;
  },
};
