/*
 * Checks the wording and figures of an agreement from raw profile data through to text. The
 * fixture runs through agreementOf, so the cases for termsOf also cover the choice of pillar, the
 * order of tiers and the dates. The number formatters are called directly.
 */
import { expect, test } from "vitest";
import type { RewardProfileFragment } from "~/generated/api";
import { agreementOf, getCashbackCalculation, getPercentage } from "./agreement";
import { termsOf } from "./terms";

/**
 * The tiers are out of order and an exclusion pillar comes first, so the terms come out right only
 * if agreementOf picks the inclusion tiers and sorts them. The prorated flag sits on the first
 * pillar, where agreementOf reads it. The double cast lets the fixture leave out fields of the
 * fragment.
 */
const profile = (type: string, spent: number, isProrated: boolean) =>
  agreementOf({
    billingSettings: { id: "settings", billingFrequency: "prepay" },
    rewardProfile: {
      type,
      customAgreementData: { currentPeriodSpendString: String(spent) },
      customAgreementsPolicy: {
        requiredBillingCycle: "WEEKLY",
        spendPeriod: "MONTHLY",
        spendPeriodBeginOn: "2024-03-01",
        spendPeriodEndOn: "2024-03-31",
        nextPayoutOn: "2024-04-15",
        fulfillmentType: "PHYSICAL_CHECK",
        rewardPolicyPillars: [
          {
            pillarType: "EXCLUSION",
            isProrated,
            rewardPolicyPillarTiers: [{ minimumSpendToQualify: 5, rewardBps: 5 }],
          },
          {
            pillarType: "INCLUSION",
            rewardPolicyPillarTiers: [
              { minimumSpendToQualify: 2_000_000, rewardBps: 200 },
              { minimumSpendToQualify: 0, rewardBps: 100 },
              { minimumSpendToQualify: 1_000_000, rewardBps: 125 },
            ],
          },
        ],
      },
    },
  } as unknown as RewardProfileFragment);

// In the first row 1,000,000 of 2,000,000 cents are spent, which leaves $10,000.00, and the day
// before the payout on April 15 is April 14th. In the second nothing is missing, so the closing
// text appears.
test.each([
  [
    "MULTI_TIER",
    1_000_000,
    true,
    "Spend a prorated amount of $10,000.00 or more by April 14th, to reach Tier 2 and get 2.0%",
  ],
  ["MULTI_TIER", 2_000_000, true, "Prorated amount will end on April 14th with a rate of 2.0%"],
  ["DUAL_TIER", 0, true, "Spend a prorated amount of $20,000.00 or more on net purchases this month and get 2.0%"],
  [
    "MULTI_TIER",
    0,
    false,
    "up to 2.0% cashback via physical check on every dollar of net purchases each month if you spend $20,000.00",
  ],
  [
    "SINGLE_TIER",
    0,
    true,
    "You will receive 1.0% cashback via physical check on every dollar of net purchases each month.",
  ],
])("the terms of a %s agreement after %d cents (prorated: %s)", (type, spent, isProrated, terms) =>
  expect(termsOf(profile(type, spent, isProrated))).toContain(terms),
);

// Both cycles pass through the same lookup, "prepay" from the settings and "WEEKLY" from the
// policy. A monthly period is named after the month in which it begins.
test("the billing cycle that a company has is told apart from the one that it needs", () => {
  const { currentBillingCycle, requiredBillingCycle, periodName } = profile("MULTI_TIER", 0, false);
  expect([currentBillingCycle, requiredBillingCycle, periodName]).toEqual(["Prepaid", "Weekly", "March 2024"]);
});

// 5 basis points need two decimals to show as 0.05%. 123,456 cents at 1.5% come to 1,851.84, which
// rounds to $18.52.
test("rates and cash back are rounded to what can be paid", () => {
  expect([150, 125, 200, 5, 0].map(getPercentage)).toEqual(["1.5%", "1.25%", "2.0%", "0.05%", "0.0%"]);
  expect(getCashbackCalculation("123456", 150)).toBe("$1,234.56 x 1.5% = $18.52");
});
