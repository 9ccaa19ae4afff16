import { gql, useQuery } from "~/app/core/graphql";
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

const whole = (rewards: { [field in keyof TravelRewards]: number | null } | null | undefined): TravelRewards => ({
  amountInCentsAvailable: rewards?.amountInCentsAvailable ?? 0,
  amountInPointsAvailable: rewards?.amountInPointsAvailable ?? 0,
  redemptionRate: rewards?.redemptionRate ?? 0,
});

/** What the company has spent on travel and can get back for points. Other rewards don't ask. */
export function useRedeemableTravelSpendQuery(companyId: string, isAsked: boolean) {
  const { data, ErrorComponent } = useQuery(REDEEMABLE_TRAVEL_SPEND_QUERY, {
    variables: { companyId },
    fetchPolicy: "network-only",
    skip: !isAsked,
  });
  const company = data?.node && "travelRewardsInfo" in data.node ? data.node : undefined;
  const partner = whole(company?.travelRewardsInfo?.partner);
  const nonPartner = whole(company?.travelRewardsInfo?.nonPartner);
  return {
    isLoading: isAsked && !company && !ErrorComponent,
    ErrorComponent,
    hasRedeemedForTravel: company?.hasRedeemedForTravel,
    partner,
    nonPartner,
    cents: partner.amountInCentsAvailable + nonPartner.amountInCentsAvailable,
    points: partner.amountInPointsAvailable + nonPartner.amountInPointsAvailable,
  };
}
