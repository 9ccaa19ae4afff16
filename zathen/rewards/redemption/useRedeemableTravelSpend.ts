/*
 * Reads a company's travel rewards over GraphQL and hands them out in two groups, partner and
 * nonPartner, along with their sums in cents and in points. Both groups of the record pass through
 * one helper that fills the gaps, so the sums need no null checks. With isAsked false the query is
 * skipped and instead stays undefined.
 */
import { gql, useRecord } from "~/app/core/graphql";
import type { TravelRewards } from "./travelSplit";

export const REDEEMABLE_TRAVEL_SPEND_QUERY = gql<"RedeemableTravelSpendQuery">`
  query RedeemableTravelSpendQuery($companyId: ID!) {
    node(id: $companyId) {
      id
      ... on Company {
        hasRedeemedForTravel
        travelRewardsInfo {
          partner {
            amountInPointsAvailable
            amountInCentsAvailable
            redemptionRate
          }
          nonPartner {
            amountInPointsAvailable
            amountInCentsAvailable
            redemptionRate
          }
        }
      }
    }
  }
`;

/**
 * A missing group or a null field becomes 0, so 1200 cents for partners and null for the others
 * add up to 1200. The same zeros stand while there is no record yet, so a 0 alone doesn't prove
 * that nothing can be redeemed.
 */
const whole = (rewards: { [field in keyof TravelRewards]: number | null } | null | undefined): TravelRewards => ({
  amountInCentsAvailable: rewards?.amountInCentsAvailable ?? 0,
  amountInPointsAvailable: rewards?.amountInPointsAvailable ?? 0,
  redemptionRate: rewards?.redemptionRate ?? 0,
});

/** What the company has spent on travel and can get back for points. Other rewards don't ask. */
export function useRedeemableTravelSpendQuery(companyId: string, isAsked: boolean) {
  const { record: company, instead } = useRecord(REDEEMABLE_TRAVEL_SPEND_QUERY, "Company", {
    variables: { companyId },
    mustBeCurrent: true,
    skip: !isAsked,
  });
  const partner = whole(company?.travelRewardsInfo?.partner);
  const nonPartner = whole(company?.travelRewardsInfo?.nonPartner);
  return {
    /** As long as it isn't known. */
    instead: isAsked && !company ? instead : undefined,
    hasRedeemedForTravel: company?.hasRedeemedForTravel,
    partner,
    nonPartner,
    cents: partner.amountInCentsAvailable + nonPartner.amountInCentsAvailable,
    points: partner.amountInPointsAvailable + nonPartner.amountInPointsAvailable,
  };
}
