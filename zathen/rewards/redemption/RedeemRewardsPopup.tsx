/*
 * Offers the rewards that a company's points can go to, and passes the chosen one on to the
 * redemption flow. The sheet looks first at the shared flag behind useIsRedeeming: while it is
 * set, a spinner stands in for Rewards, which is then not mounted and runs no query. Once the
 * query has brought a company, sadStateOf decides between a banner and the tiles. A press on a
 * tile hands the reward, the company and setOnSuccess to the next screen.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useIsPaymentPastDue } from "~/app/core/company";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  ContextualBanner,
  FancyButton,
  LoadingIndicator,
  type OverlayHandle,
  SentenceButton,
} from "~/lumbrel/src";
import { REDEEMABLE_COMPANY_FRAGMENT } from "../points/rewardsFragments";
import { sadStateOf } from "../points/rewardsModel";
import { offeredRewards } from "../points/rewardTypes";
import { bannerOf } from "../points/sadStateTexts";
import { useIsRedeeming } from "./useRedeem";

export const REDEEM_REWARDS_POPUP_QUERY = gql<"RedeemRewardsPopupQuery">`
  query RedeemRewardsPopupQuery {
    currentUser {
      id
      email
      authenticatedUser {
        id
        authEmail
      }
      company {
        id
        ...RedeemableCompanyFragment
      }
    }
  }
  ${REDEEMABLE_COMPANY_FRAGMENT}
`;

type PopupProps = { setOnSuccess(isDone: boolean): void };

/** Lets somebody choose what they want for the company's points. While some are being redeemed it waits. */
export function RedeemRewardsPopup({ setOnSuccess }: PopupProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // When the flag falls, Rewards mounts afresh and asks for the company again, so it does not go
  // on with points from before the redemption.
  const isRedeeming = useIsRedeeming();
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      {isRedeeming ? (
        <View style={styles.waiting}>
          <LoadingIndicator size="large" />
        </View>
      ) : (
        <Rewards setOnSuccess={setOnSuccess} />
      )}
      <SentenceButton.Neutral onPress={() => void sheet.current?.dismiss()}>Cancel</SentenceButton.Neutral>
    </BottomSheet>
  );
}

function Rewards({ setOnSuccess }: PopupProps) {
  const { goBack } = useCoreNavigation();
  const { isPaymentPastDue } = useIsPaymentPastDue();
  // Always asked anew: a colleague may have spent the points meanwhile.
  const { data, instead } = useQuery(REDEEM_REWARDS_POPUP_QUERY, { mustBeCurrent: true });
  // Without data or a current user the empty object leaves all three undefined, so nothing throws
  // here and the next line shows what useQuery offers instead.
  const { company, authenticatedUser, email } = data?.currentUser ?? {};
  if (!company) return <View style={styles.waiting}>{instead}</View>;
  const sadState = sadStateOf(company, isPaymentPastDue);
  return (
    <ScrollView contentContainerStyle={styles.tiles}>
      {sadState ? (
        <ContextualBanner {...bannerOf(sadState, company)} />
      ) : (
        offeredRewards.map((reward) => (
          <FancyButton.Title
            key={reward.type}
            imageSrc={reward.image}
            title={reward.title}
            subtitle={reward.subtitle}
            onPress={() => {
              // The popup goes before the flow opens, so that the flow does not lie over a sheet
              // that is still there.
              goBack();
              // For userEmail, || is used rather than ??, so an empty authEmail is passed over in
              // favour of email as well.
              openScreen("redeemRewardsFlow", {
                screen: "createRewardsRedemption",
                params: {
                  redeemRewardTypes: reward,
                  company,
                  userEmail: authenticatedUser?.authEmail || email || "",
                  setOnSuccess,
                },
              });
            }}
          />
        ))
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 320 },
  tiles: { padding: 24, paddingBottom: 8, gap: 12 },
});
