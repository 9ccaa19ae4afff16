import type { RewardRedemptionRedemptionType } from "~/generated/api";

type Multipliers = readonly { name?: string | null; multiplier?: number | null }[];

/** Hundredths of a cent for a point. Fractions of a dollar have no exact form, and would be rounded up by a cent. */
const rateOf = (type: RewardRedemptionRedemptionType, multipliers: Multipliers): number =>
  Math.round((multipliers.find(({ name }) => name === type)?.multiplier ?? 0) * 10_000);

/** What points are worth in whole cents, the last one rounded up. */
export const getDollarAmountFromMultiplier = (
  type: RewardRedemptionRedemptionType,
  points: number,
  multipliers: Multipliers,
): number => Math.ceil((points * rateOf(type, multipliers)) / 100);

/** How many points an amount in cents takes: never more than there are. */
export function getDollarToPointsConversion(
  type: RewardRedemptionRedemptionType,
  cents: number,
  available: number,
  multipliers: Multipliers,
): number {
  const rate = rateOf(type, multipliers);
  return rate ? Math.min(available, Math.floor((cents * 100) / rate)) : 0;
}
