import { useFeatureAPM } from "~/app/core/APMProvider";
import { useShowToast } from "~/app/core/alerts";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { RewardRedemptionFulfillmentType, RewardRedemptionRedemptionType } from "~/generated/api";
import { observable, useObservable } from "~/platform/observable";

export const REDEEM_REWARDS_MUTATION = gql<"RedeemRewards">`
  mutation RedeemRewards($input: RedeemRewardsInput!) {
    redeemRewards(input: $input) {
      rewardRedemption {
        id
        points
        company {
          id
          redeemablePoints
          companyPrograms(first: 100, hideInactivePrograms: true) {
            edges {
              node {
                id
                uuid
                networkName
                creditInfo {
                  id
                  availableBalance
                  creditLimit
                }
              }
            }
          }
        }
      }
    }
  }
`;

export const REDEEM_TRAVEL_REWARDS_MUTATION = gql<"RedeemTravelRewards">`
  mutation RedeemTravelRewards($input: RedeemTravelRewardsInput!) {
    redeemTravelRewards(input: $input) {
      travelRewardsInfo {
        partner {
          amountInPointsAvailable
        }
      }
    }
  }
`;

/** The request outlives the screens that it was sent from, and the points are offered nowhere until it has ended. */
const running = observable(false);
export const useIsRedeeming = () => useObservable(running);

/** A request that is never heard of, since somebody else has signed in meanwhile, keeps nobody waiting longer. */
const longestWait = 40_000;

export type Redemption = {
  companyId: string;
  /** In cents. */
  amount: number;
  fulfillmentType: RewardRedemptionFulfillmentType;
  giftCardEmail?: string;
  /** Several for travel alone: all of them are redeemed, or none. */
  parts: { redemptionType: RewardRedemptionRedemptionType; points: number }[];
};

/** The program that a statement credit goes to, as it was before. */
type Program = { uuid: string; availableBalance: number };

/** Redeems points, once at a time, and tells the outcome over whichever screen is there then. */
export function useRedeem(setOnSuccess: (isDone: boolean) => void, program: Program | undefined) {
  const { APM } = useFeatureAPM();
  const showToast = useShowToast();
  const [redeemRewards] = useMutation(REDEEM_REWARDS_MUTATION);
  const [redeemTravelRewards] = useMutation(REDEEM_TRAVEL_REWARDS_MUTATION);

  return function redeem({ companyId, amount, fulfillmentType, giftCardEmail, parts }: Redemption) {
    const [first] = parts;
    if (running.get() || !first) return;
    running.set(true);
    const timer = setTimeout(() => running.set(false), longestWait);
    const end = (isDone: boolean) => {
      clearTimeout(timer);
      running.set(false);
      setOnSuccess(isDone);
    };
    const thank = () => {
      end(true);
      showToast({ text: "Rewards redeemed successfully!" });
    };
    const onFailure = (error: { isUnanswered: boolean }) => {
      void APM.log.error("Rewards redemption failed", { error, squad: "Harrowmint" });
      end(false);
      if (!error.isUnanswered) openScreen("redeemRewardsFailureDialog"); // else the points may be gone, and the page tells
    };

    if (first.redemptionType === "PARTNER_TRAVEL" || first.redemptionType === "NON_PARTNER_TRAVEL") {
      const travelRewardRedemptions = parts.map((part) => ({ ...part, fulfillmentType, companyId }));
      return redeemTravelRewards({ travelRewardRedemptions }, { onSuccess: thank, onFailure });
    }
    redeemRewards(
      { ...first, companyId, fulfillmentType, giftCardEmail },
      {
        onSuccess({ data }) {
          if (first.redemptionType !== "STATEMENT_CREDIT") return thank();
          end(true);
          const programs = data?.redeemRewards?.rewardRedemption?.company?.companyPrograms?.edges ?? [];
          const credited = programs.find(({ node }) => node?.uuid === program?.uuid)?.node;
          openScreen("redeemRewardsStatementCreditSuccessDialog", {
            redeemedDollars: amount,
            networkName: credited?.networkName,
            creditLimit: credited?.creditInfo?.creditLimit ?? 0,
            availableBalance: credited?.creditInfo?.availableBalance ?? 0,
            defaultAvailableBalance: program?.availableBalance ?? 0,
          });
        },
        onFailure,
      },
    );
  };
}
