/*
 * Loads the company's points and redemptions in one query and lays them out as a paged list with
 * the dashboard header on top and the actions below. Until there is a company, or while a
 * redemption is running, a placeholder takes the place of the list. The sad state is worked out
 * once and shared: the header explains it, and the footer uses it to disable redeeming or to offer
 * a payment instead. The redeem popup reports back through a state setter owned here.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useIsPaymentPastDue } from "~/app/core/company";
import { gql, PAGE_INFO_FRAGMENT, usePagedList, useQuery } from "~/app/core/graphql";
import { MainPageProfileHeader } from "~/app/core/headers";
import { openScreen } from "~/app/core/navigation";
import {
  Confetti,
  Divider,
  FooterButton,
  FooterButtonType,
  LoadingIndicator,
  SentenceButton,
  useTheme,
} from "~/lumbrel/src";
import { useRewardsBoundary } from "../boundary";
import { REWARDS_REDEMPTION_CELL_FRAGMENT, RewardsRedemptionsList } from "../history/RewardsRedemptionsList";
import { useIsRedeeming } from "../redemption/useRedeem";
import { useRewardMonths } from "./months";
import { RewardsDashboardHeader } from "./RewardsDashboardHeader";
import { REDEEMABLE_COMPANY_FRAGMENT } from "./rewardsFragments";
import { sadStateOf } from "./rewardsModel";

/**
 * The cursor and pageInfo serve the paging of redemptions, whose path is repeated in usePagedList
 * below. Denied redemptions are left out by the statuses. startAt and endBefore limit totalPoints,
 * while the required datetimeStart and datetimeEnd limit the points in the graph.
 */
export const REWARDS_LIST_QUERY = gql<"RewardsListQuery">`
  query RewardsListQuery(
    $first: Int = 25
    $cursor: String
    $startAt: DateTime
    $endBefore: DateTime
    $datetimeStart: DateTime!
    $datetimeEnd: DateTime!
  ) {
    currentUser {
      id
      company {
        id
        ...RedeemableCompanyFragment
        totalPoints(startAt: $startAt, endBefore: $endBefore, isRedeemable: true)
        timeAggregatedRewardPointsEarned(first: 31, datetimeStart: $datetimeStart, datetimeEnd: $datetimeEnd) {
          edges {
            node {
              date
              totalPointsEarned
            }
          }
        }
        rewardRedemptions(first: $first, after: $cursor, statuses: [COMPLETED, PENDING]) {
          pageInfo {
            ...PageInfoFragment
          }
          edges {
            node {
              ...RewardsRedemptionCellFragment
            }
          }
        }
      }
    }
  }
  ${REDEEMABLE_COMPANY_FRAGMENT}
  ${REWARDS_REDEMPTION_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

/** The company's points: what there is, how it was earned, and what became of it. */
export function RewardsDashboard() {
  const { colors } = useTheme();
  const result = useQuery(REWARDS_LIST_QUERY, { variables: useRewardMonths(), needs: ["rewardsPolicy"] });
  const { isPaymentPastDue } = useIsPaymentPastDue();
  // The boundary's default gives no portal, and then a company that is past due sees no footer
  // button at all.
  const portal = useRewardsBoundary().usePaymentPortal();
  const isRedeeming = useIsRedeeming();
  // The setter goes to the redeem popup, and a true value starts the confetti. The state survives
  // the loading view below because this component stays mounted meanwhile.
  const [hasRedeemed, setOnSuccess] = useState(false);

  const company = result.data?.currentUser?.company;
  const { rewardRedemptions: redemptions } = company ?? {};
  // The path must follow the shape of the query down to the connection. The hook runs before the
  // early return, since React needs the same hooks in the same order on each render, and so it has
  // to accept a missing pageInfo.
  const list = usePagedList("currentUser.company.rewardRedemptions", redemptions?.pageInfo, result);
  // A running redemption comes first: it shows the spinner even if the company is already loaded.
  if (!company || isRedeeming) {
    return (
      <View style={styles.fill}>
        <MainPageProfileHeader title="Rewards" />
        {isRedeeming ? <LoadingIndicator size="large" /> : result.instead}
      </View>
    );
  }

  const sadState = sadStateOf(company, isPaymentPastDue);
  // Defined after the check for a company, so it needs no guard of its own; missing settings or
  // multipliers are passed as empty values.
  const howItWorks = () =>
    openScreen("rewardsHowToEarnDialog", {
      billingCycle: company.billingSettings?.billingFrequency ?? "",
      accrualMultipliers: company.rewardsPolicy?.accrualMultipliers ?? [],
    });
  // The footer has three outcomes: without a sad state redeeming is enabled, with most sad states
  // the button stays but is disabled, and a past-due account gets the payment button if the portal
  // allows a payment.
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title="Rewards" />
      {hasRedeemed && <Confetti colors={[colors.danger, colors.warning, colors.action, colors.success]} />}
      <RewardsRedemptionsList
        {...list}
        redemptions={(redemptions?.edges ?? []).flatMap(({ node }) => node ?? [])}
        ListHeaderComponent={<RewardsDashboardHeader company={company} sadState={sadState} />}
      />
      <Divider />
      <SentenceButton.Action onPress={howItWorks}>How rewards work</SentenceButton.Action>
      {sadState !== "SAD_STATE_ACCOUNT_PAST_DUE" ? (
        <FooterButton
          type={FooterButtonType.ACTION}
          label="Redeem rewards"
          disabled={Boolean(sadState)}
          onPress={() => openScreen("redeemRewardsPopup", { setOnSuccess })}
        />
      ) : (
        portal?.canMakePayment && (
          <FooterButton
            type={FooterButtonType.ACTION}
            label={portal.paymentButtonLabel}
            onPress={portal.onAddPaymentPress}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
