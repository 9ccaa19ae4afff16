/** Travel that points can pay back: booked with the travel partner, or elsewhere. */
export type TravelRewards = {
  amountInCentsAvailable: number;
  amountInPointsAvailable: number;
  /** Dollars per point. */
  redemptionRate: number;
};

const hundredths = (rate: number) => Math.round(rate * 10_000);
const pointsFor = (cents: number, rate: number) => (rate ? Math.floor((cents * 100) / hundredths(rate)) : 0);
export const centsFor = (points: number, rate: number) => Math.ceil((points * hundredths(rate)) / 100);

/** Divides an amount: what was booked with the partner is paid back first, and the rest from other travel. */
export function travelRedemptionAmountToPoints(cents: number, partner: TravelRewards, nonPartner: TravelRewards) {
  const partnerPoints = Math.min(partner.amountInPointsAvailable, pointsFor(cents, partner.redemptionRate));
  const rest = Math.max(0, cents - centsFor(partnerPoints, partner.redemptionRate));
  const wanted = pointsFor(rest, nonPartner.redemptionRate);
  return { partnerPoints, nonPartnerPoints: Math.min(nonPartner.amountInPointsAvailable, wanted) };
}

/** What is left of either kind, in the same order. */
export function travelRedemptionRemainingSpend(cents: number, partnerCents: number, nonPartnerCents: number) {
  return {
    remainingPartnerSpend: Math.max(0, partnerCents - cents),
    remainingNonPartnerSpend: Math.max(0, nonPartnerCents - Math.max(0, cents - partnerCents)),
  };
}
