/*
 * Turns a company's raw reward profile into one flat agreement and holds the formatters that put
 * its figures into words. agreementOf replaces many missing values with zeros or empty strings and
 * sorts the tiers, so that readers such as termsOf can take the first tier as the base and the
 * last as the top. Tier amounts stay in cents and rates in basis points until they are formatted.
 */
import dayjs from "dayjs";
import { sortBy } from "es-toolkit";
import type { RewardProfileFragment, RewardRequiredBillingCycleType } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";

export type Tier = {
  /** In cents. */
  minimumSpendToQualify: number;
  /** In hundredths of a percent. */
  rewardsBps: number;
};

export const monthDayYearDigitFormat = (day: string): string => dayjs(day).format("M/DD/YYYY");

/** 150 as 1.5%. */
export const getPercentage = (basisPoints: number): string =>
  `${(basisPoints / 100).toFixed(basisPoints % 10 ? 2 : 1)}%`;

export function getCashbackCalculation(spend: string | number, basisPoints: number): string {
  // Dividing by 10,000 turns basis points into a fraction, and rounding keeps whole cents: 5,000
  // cents at 125 give 62.5, so 63 cents.
  const cashback = Math.round((Number(spend) * basisPoints) / 10_000);
  return `${formatUsCurrency(spend)} x ${getPercentage(basisPoints)} = ${formatUsCurrency(cashback)}`;
}

/**
 * The mapped type demands a name for each cycle in the generated enum, so a new cycle fails the
 * type check until it is named here.
 */
const billingCycles: { [cycle in RewardRequiredBillingCycleType]: string } = {
  YEARLY: "Yearly",
  DAILY: "Daily",
  MONTHLY: "Monthly",
  NET25: "Net 25",
  PREPAID: "Prepaid",
  QUARTERLY: "Quarterly",
  SEMIMONTHLY: "Semi-Monthly",
  WEEKLY: "Weekly",
};

/** Also for the words of a company's billing settings. */
export function getRequiredBillingCycleDisplayName(cycle: string | null | undefined): string {
  // Billing settings say "prepay" where the enum says PREPAID, which upper case alone would not
  // bridge. Other words need only that: "net25" becomes NET25 and yields "Net 25".
  const name = cycle === "prepay" ? "PREPAID" : (cycle ?? "").toUpperCase();
  // A missing or unknown cycle gives an empty string, so the details sheet can lower its case
  // without a check.
  return billingCycles[name as RewardRequiredBillingCycleType] ?? "";
}

const payouts: { [method: string]: string } = {
  ACH: "ACH",
  PHYSICAL_CHECK: "Physical check",
  STATEMENT_CREDIT: "Statement credit",
};

/**
 * An absent day gives an empty string, which the filter in periodName drops, so a period with one
 * known end shows no stray dash.
 */
const month = (day: string | null | undefined) => (day ? dayjs(day).format("MMMM YYYY") : "");

/** What a company with terms of its own has agreed to, and how far it has come. */
export function agreementOf({ rewardProfile, billingSettings }: RewardProfileFragment) {
  // Without a reward profile the empty object leaves all three parts undefined, and the defaults
  // below apply.
  const { type, customAgreementData: data, customAgreementsPolicy: policy } = rewardProfile ?? {};
  const pillars = policy?.rewardPolicyPillars ?? [];
  // Tiers come from the first inclusion pillar alone, which keeps the rates of an exclusion pillar
  // out of the terms.
  const included = pillars.find(({ pillarType }) => pillarType === "INCLUSION")?.rewardPolicyPillarTiers ?? [];
  // Ascending order is what readers of tiers rely on: minimums of 2,000,000, 0 and 1,000,000 come
  // out as 0, 1,000,000 and 2,000,000. A tier without a minimum counts as starting at 0.
  const tiers: Tier[] = sortBy(
    included.map(({ minimumSpendToQualify, rewardBps }) => ({
      minimumSpendToQualify: minimumSpendToQualify ?? 0,
      rewardsBps: rewardBps ?? 0,
    })),
    ["minimumSpendToQualify"],
  );
  return {
    type,
    tiers,
    /** Whatever is spent counts, and nothing has to be reached. */
    isByBilling: policy?.policyType === "BILLING_FREQUENCY",
    isProrated: Boolean(pillars[0]?.isProrated),
    spent: Number(data?.currentPeriodSpendString ?? 0),
    rate: data?.currentCashbackRate ?? 0,
    spendByDay: (data?.aggregateSpendByDay ?? []).flatMap(({ date, amountString }) =>
      date ? { x: date, y: Number(amountString ?? 0) } : [],
    ),
    period: policy?.spendPeriod?.toLowerCase() ?? "",
    periodName:
      policy?.spendPeriod === "MONTHLY"
        ? month(policy.spendPeriodBeginOn)
        : [month(policy?.spendPeriodBeginOn), month(policy?.spendPeriodEndOn)].filter(Boolean).join(" - "),
    payoutFrequency: policy?.payoutFrequency?.toLowerCase() ?? "",
    payoutMethod: payouts[policy?.fulfillmentType ?? ""] ?? "",
    nextPayoutOn: policy?.nextPayoutOn,
    requiredBillingCycle: getRequiredBillingCycleDisplayName(policy?.requiredBillingCycle),
    currentBillingCycle: getRequiredBillingCycleDisplayName(billingSettings?.billingFrequency),
  };
}

/**
 * Derived from the function, so a field added there is known to typed readers at once.
 */
export type Agreement = ReturnType<typeof agreementOf>;

/** "quarter" of "quarterly". */
export const nounOf = (frequency: string): string => frequency.slice(0, -2);

/** Within a sentence. */
export const methodInText = ({ payoutMethod }: Agreement): string =>
  payoutMethod === "ACH" ? payoutMethod : payoutMethod.toLowerCase();
