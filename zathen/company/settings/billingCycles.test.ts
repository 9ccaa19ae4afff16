/*
 * Checks the wording of the billing cycles against one table, both standing alone and within a
 * sentence.
 */
import { expect, test } from "vitest";
import { BillingCycleDescription, BillingCycleDescriptionLowerCase } from "~/zathen/company/settings/billingCycles";

// A missing or unknown frequency reads as empty. The second day is 14 later: 17 gives 31.
test.each([
  [undefined, "FRI", 3, ""],
  ["prepay", "FRI", 3, "Prepay"],
  ["net25", null, null, "Monthly on the 1st-Net25"],
  ["weekly", "wed", 3, "Weekly on Wednesday"],
  ["weekly", null, 3, "Weekly"],
  ["monthly", "FRI", 22, "Monthly on the 22nd"],
  ["semimonthly", null, 9, "Twice a month on the 9th & 23rd"],
  ["semimonthly", null, 17, "Twice a month on the 17th & 31st"],
  ["yearly", "FRI", 3, ""],
])("%s on %s or %s reads %j", (billingFrequency, billingDayOfWeek, billingDayOfMonth, text) => {
  // Only the first letter may differ, so "1st-Net25" keeps its capital.
  const cycle = { billingFrequency, billingDayOfWeek, billingDayOfMonth };
  expect(BillingCycleDescription(cycle)).toBe(text);
  expect(BillingCycleDescriptionLowerCase(cycle)).toBe(text.charAt(0).toLowerCase() + text.slice(1));
});
