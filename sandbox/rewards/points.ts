/*
 * Works out the reward points of the demo companies. A settled purchase earns points by its
 * merchant's category, and the start of the current month splits them: what was earned before it
 * can be redeemed, what came since is still pending. Balances are not stored but summed from
 * purchases and redemptions on each call, so a new redemption lowers the balance at once. The seed
 * gives two companies their policies, and the resolvers read the same sums for single figures and
 * for a graph by day. The travel and redemption code relies on the worth of a point and on the
 * balance from here.
 */
import type { RewardRedemptionRedemptionType, RewardsAccrualMultiplierTypes, Types } from "~/generated/api";
import { creditOf } from "../books/books";
import { daysAgo, daysFrom, dayText, spanStart, toSeconds } from "../clock";
import { programsOf } from "../company/programs";
import { connection } from "../connection";
import type { Fields } from "../features";
import { categoryOf } from "../merchants/merchants";
import type { Store } from "../store";
import { dateOf } from "../transactions/lists";
import { settledPurchases, sumOfAmounts } from "./purchases";

type Company = Types["Company"];

/**
 * Points for each dollar spent.
 */
const accrual: { [name in RewardsAccrualMultiplierTypes]: number } = {
  RESTAURANTS: 4,
  HOTELS: 5,
  SUBSCRIPTIONS: 2,
  BASE: 1,
};

/** Purchases of other categories earn the base rate. */
const acceleratorOf: { [category: string]: RewardsAccrualMultiplierTypes } = {
  Meals: "RESTAURANTS",
  Travel: "HOTELS",
  Software: "SUBSCRIPTIONS",
};

/** Dollars that a point is worth. */
const worth: { [name in RewardRedemptionRedemptionType]: number } = {
  STATEMENT_CREDIT: 0.008,
  CASH_BACK: 0.007,
  GIFT_CARD: 0.01,
  CORVENA_TRAVEL: 0.01,
  PARTNER_TRAVEL: 0.01,
  NON_PARTNER_TRAVEL: 0.008,
};

export const worthOf = (type: RewardRedemptionRedemptionType): number => worth[type];

/** Whole cents, rounded up. Counted in hundredths of a cent, since fractions of a dollar have no exact form. */
export const centsOf = (type: RewardRedemptionRedemptionType, points: number): number =>
  Math.ceil((points * Math.round(worth[type] * 10_000)) / 100);

/** What was earned before the oldest purchase that is kept. */
const earlierPoints: { [company: string]: number } = { "company-1": 31_400, "company-3": 5_600 };

/**
 * Rounds each purchase by itself, so the sums of neighbouring spans add up to the sum of the whole
 * span. A meal of 1,250 cents earns 12.5 * 4 = 50 points.
 */
const pointsFor = ({ cleanedMerchantName, amount }: Types["Transaction"]): number => {
  const accelerator = acceleratorOf[categoryOf(cleanedMerchantName)] ?? "BASE";
  return Math.round(((amount ?? 0) / 100) * accrual[accelerator]);
};

/** The points that a company earned from one moment up to another. */
const earnedBetween = (store: Store, company: Company, from: number, to = Number.POSITIVE_INFINITY): number =>
  settledPurchases(store, company)
    .filter((purchase) => dateOf(purchase) >= from && dateOf(purchase) < to)
    .reduce((sum, purchase) => sum + pointsFor(purchase), 0);

/**
 * The moment that parts redeemable points from pending ones. Both sides must use it, or a purchase
 * would count twice or not at all.
 */
const monthStart = (store: Store) => toSeconds(spanStart(store, "MONTHLY"));

/** What a company can redeem now. */
export function pointsOf(store: Store, company: Company): number {
  // The end is exclusive, so a purchase made exactly at the start of the month is still pending.
  const earned = (earlierPoints[company.corvenaUuid ?? ""] ?? 0) + earnedBetween(store, company, 0, monthStart(store));
  // Pending redemptions take their points too, so that nobody can spend them again while the
  // payout is under way. A denial gives them back.
  const redeemed = store
    .all("RewardRedemption")
    .filter((redemption) => redemption.company === company && redemption.status !== "DENIED")
    .reduce((sum, { points }) => sum + points!, 0);
  return Math.max(0, earned - redeemed);
}

/** What must still be spent this month before it earns points. */
function remainingSpend(store: Store, company: Company, usage: number): number {
  // The usage is a percentage of the credit limits of all programs together. With limits of
  // 1,000,000 cents, a usage of 30 and 120,000 spent, 300,000 - 120,000 = 180,000 cents remain.
  const creditLimit = programsOf(company).reduce((sum, program) => sum + creditOf(store, program).creditLimit, 0);
  const purchases = settledPurchases(store, company).filter((purchase) => dateOf(purchase) >= monthStart(store));
  return Math.max(0, Math.round((creditLimit * usage) / 100) - sumOfAmounts(purchases));
}

const listOf = <Name extends string>(multipliers: { [name in Name]: number }) =>
  Object.entries<number>(multipliers).map(([name, multiplier]) => ({ name: name as Name, multiplier }));

export function seed(store: Store) {
  // Both companies share this policy and its lists; the spread below copies only the top level.
  const policy = {
    isPointsActive: true,
    redeemableAfter: daysAgo(store, 90),
    accrualMultipliers: listOf(accrual),
    redemptionMultipliers: listOf(worth),
  };
  store.entity("Company", 1, { rewardsPolicy: policy });
  store.entity("Company", 3, { rewardsPolicy: { ...policy, requiredMinimumUsage: 30 } });
}

/**
 * A bound that is left out becomes the one given by the caller, which leaves that side of the span
 * open.
 */
const secondsOf = (moment: string | null | undefined, otherwise: number) =>
  moment ? toSeconds(new Date(moment)) : otherwise;

export const fields: Fields = {
  Company: {
    redeemablePoints: (company, _, { store }) => pointsOf(store, company),
    unredeemablePoints: (company, _, { store }) => Math.max(0, earnedBetween(store, company, monthStart(store))),
    // Counts only purchases that are kept: neither the earlier points nor any redemptions enter
    // here.
    totalPoints: (company, { startAt, endBefore }, { store }) =>
      earnedBetween(store, company, secondsOf(startAt, 0), secondsOf(endBefore, Number.POSITIVE_INFINITY)),
    rewardsPolicy(company, _, { store }) {
      const { rewardsPolicy } = company;
      // A minimum that is missing or 0 asks for no spending, so the policy goes out as it is
      // stored.
      if (!rewardsPolicy?.requiredMinimumUsage) return rewardsPolicy;
      const remaining = remainingSpend(store, company, rewardsPolicy.requiredMinimumUsage);
      // A copy, since the remaining spend changes with each purchase and must not end up in the
      // stored policy.
      return { ...rewardsPolicy, remainingSpendRequiredForPointsThisMonth: remaining };
    },
    timeAggregatedRewardPointsEarned(company, { datetimeStart, datetimeEnd, ...page }, { store }) {
      const last = datetimeEnd.slice(0, 10);
      const days: Types["RewardPointsEarned"][] = [];
      // Without an offset the text is read as local midnight, while a bare date would be read as
      // UTC. Day texts are compared as strings, and the last day is included whole, whatever time
      // the end names. Days without purchases get an entry of 0.
      for (let day = new Date(`${datetimeStart.slice(0, 10)}T00:00`); dayText(day) <= last; day = daysFrom(day, 1)) {
        const earned = earnedBetween(store, company, toSeconds(day), toSeconds(daysFrom(day, 1)));
        days.push({ date: dayText(day), totalPointsEarned: earned });
      }
      return connection(days, page);
    },
  },
};
