/*
 * Writes an agreement's terms as prose by choosing among prepared sentences. The figures are
 * worked out first and shared by the branches. Agreements that are single-tier or not prorated
 * return early, then prorated ones with spend still missing are split by type. The order matters
 * because the last return tests nothing and takes whatever is left.
 */
import dayjs from "dayjs";
import { getOrdinalNumber } from "~/app/core/formatting";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { type Agreement, getPercentage, methodInText, nounOf } from "./agreement";

/** An agreement's terms as sentences, by how far the company has come. */
export function termsOf(agreement: Agreement): string {
  const { type, tiers, spent, isProrated, period } = agreement;
  // Relies on agreementOf having sorted the tiers upwards. With no tiers this is undefined, and
  // the rate and spend fall back to zero.
  const top = tiers.at(-1);
  const topRate = getPercentage(top?.rewardsBps ?? 0);
  const topSpend = formatUsCurrency(top?.minimumSpendToQualify ?? 0);
  const baseRate = getPercentage(tiers[0]?.rewardsBps ?? 0);
  // "monthly" becomes "month", to fit after "each", "every" and "this".
  const noun = nounOf(period);
  // The last day to spend is the day before the payout, so April 15 gives April 14th. dayjs reads
  // undefined as the current time, which is why the next line tests nextPayoutOn itself.
  const lastDay = dayjs(agreement.nextPayoutOn).subtract(1, "day");
  const by = agreement.nextPayoutOn ? `${lastDay.format("MMMM")} ${getOrdinalNumber(lastDay.date())}` : "";

  if (!isProrated || type === "SINGLE_TIER") {
    const every = `on every dollar of net purchases each ${noun}`;
    const rates =
      type === "SINGLE_TIER"
        ? `You will receive ${baseRate} cashback via ${methodInText(agreement)} ${every}.`
        : `You will receive up to ${topRate} cashback via ${methodInText(agreement)} ${every} if you spend ${topSpend} ` +
          `or more. The default cashback rate is ${baseRate} if you spend under ` +
          `${formatUsCurrency(tiers[1]?.minimumSpendToQualify ?? 0)} in a month.`;
    return `Receive cashback on your ${period} net purchases every ${noun}. ${rates}\n\nNet purchases does not include plastiq spend.`;
  }

  // In cents and measured against the top tier, not the next one: 500,000 spent of 2,000,000
  // leaves 1,500,000. Zero or less means that the top tier is reached.
  const missing = (top?.minimumSpendToQualify ?? 0) - spent;
  const base = `The default cash-back rate is ${baseRate} if no spend requirements are met.`;
  if (missing > 0 && type === "DUAL_TIER") {
    return (
      `Spend a prorated amount of ${formatUsCurrency(missing)} or more on net purchases this ${noun} and get ${topRate} ` +
      `cash-back. Thereafter, your agreed amount of ${topSpend} for every month will take affect. Default cash-back ` +
      `rate is ${baseRate} if spend requirement is not met.`
    );
  }
  // The base tier is not counted, so with three tiers the top one is called Tier 2.
  if (missing > 0 && type === "MULTI_TIER") {
    return (
      `Get a higher cash-back rate with the more you spend. Spend a prorated amount of ${formatUsCurrency(missing)} or ` +
      `more by ${by}, to reach Tier ${tiers.length - 1} and get ${topRate} cash-back. Thereafter, tier rates of the ` +
      `agreed amount will take affect. ${base}`
    );
  }
  return (
    `Prorated amount will end on ${by} with a rate of ${topRate} cash-back. Thereafter, tier rates of the agreed amount ` +
    `will take affect. ${base}`
  );
}
