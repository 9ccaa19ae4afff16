/*
 * Gives company 2 a tiered cashback agreement and works out where it stands in the current
 * quarter. Only the terms are stored; the dates, the spending by day and the rate reached are
 * computed from the clock and the settled purchases on each read, so they move on to a new quarter
 * by themselves.
 */
import type { Types } from "~/generated/api";
import { daysFrom, dayText, spanStart, toSeconds } from "../clock";
import { isPermitted } from "../company/permissions";
import type { Fields } from "../features";
import type { Store } from "../store";
import { dateOf } from "../transactions/lists";
import { settledPurchases, sumOfAmounts } from "./purchases";

/**
 * Must stay in ascending order, as the last tier that fits is the one applied: 120,000 spent meets
 * the first two and gives 150.
 */
const tiers: Types["RewardPolicyPillarTier"][] = [
  { minimumSpendToQualify: 0, rewardBps: 100 },
  { minimumSpendToQualify: 100_000, rewardBps: 150 },
  { minimumSpendToQualify: 250_000, rewardBps: 200 },
];

export function seed(store: Store) {
  store.entity("Company", 2, {
    isOnCustomAgreement: true,
    rewardsPolicy: { isPointsActive: false },
    rewardProfile: store.entity("RewardProfile", 1, {
      type: "MULTI_TIER",
      customAgreementsPolicy: store.entity("CustomAgreementsPolicy", 1, {
        policyType: "TIERED",
        requiredBillingCycle: "MONTHLY",
        spendPeriod: "QUARTERLY",
        payoutFrequency: "QUARTERLY",
        fulfillmentType: "ACH",
        rewardPolicyPillars: [{ pillarType: "INCLUSION", isProrated: false, rewardPolicyPillarTiers: tiers }],
      }),
    }),
  });
}

/** What was spent in this quarter up to each of its days. */
function spendByDay(store: Store, company: Types["Company"]): Types["AggregateSpend"][] {
  const begin = spanStart(store, "QUARTERLY");
  const today = daysFrom(new Date(), 0);
  const purchases = settledPurchases(store, company).filter((purchase) => dateOf(purchase) >= toSeconds(begin));
  const days: Types["AggregateSpend"][] = [];
  for (let day = begin; day < spanStart(store, "QUARTERLY", 1); day = daysFrom(day, 1)) {
    // Days ahead get 0 instead of repeating today's total.
    const isToCome = day > today;
    // Adds up from the start of the quarter to the end of this day: 300 spent on the first day and
    // 200 on the third give 300, 300, 500.
    const counted = purchases.filter((purchase) => dateOf(purchase) < toSeconds(daysFrom(day, 1)));
    days.push({ date: dayText(day), amountString: String(isToCome ? 0 : sumOfAmounts(counted)) });
  }
  return days;
}

export const fields: Fields = {
  Company: {
    rewardProfile: (company, _, { user }) =>
      isPermitted(user, company, "rewardsRedemptionRedeem") ? company.rewardProfile : null,
  },
  CustomAgreementsPolicy: {
    spendPeriodBeginOn: (_, __, { store }) => dayText(spanStart(store, "QUARTERLY")),
    // The last day belongs to the period: if the next quarter begins on 1 April, this is 31 March
    // and the payout falls on 1 April.
    spendPeriodEndOn: (_, __, { store }) => dayText(daysFrom(spanStart(store, "QUARTERLY", 1), -1)),
    nextPayoutOn: (_, __, { store }) => dayText(spanStart(store, "QUARTERLY", 1)),
  },
  RewardProfile: {
    customAgreementData(profile, _, { store, user }) {
      if (!profile.customAgreementsPolicy) return null;
      const aggregateSpendByDay = spendByDay(store, user.company!);
      // The list ends in zeros until the quarter's last day, so the total is its highest value and
      // not its last.
      const spent = Math.max(...aggregateSpendByDay.map(({ amountString }) => Number(amountString)));
      const reached = tiers.filter(({ minimumSpendToQualify }) => minimumSpendToQualify! <= spent).at(-1);
      return {
        id: btoa(`CustomAgreementData:${profile.id}`),
        currentPeriodSpendString: String(spent),
        currentCashbackRate: reached?.rewardBps,
        aggregateSpendByDay,
      };
    },
  },
};
