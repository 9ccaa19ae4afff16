/*
 * Names the screens of the rewards feature and tells the navigation how to load each of them. They
 * come in groups: tabs, the steps of a redemption, modals and overlays. Nearly all entries are
 * functions around a dynamic import, so a screen's code is fetched when its loader is called and
 * not when this module is read. The types of all groups are merged into the navigation's Screens
 * at the end.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("rewards", {
  customRewardsDashboard: () =>
    import("./agreement/CustomRewardsDashboard").then((file) => file.CustomRewardsDashboard),
  rewardsDashboard: () => import("./points/RewardsDashboard").then((file) => file.RewardsDashboard),
  // No screen of the app opens this yet: it waits for a backend that knows more.
  customRewardsPayoutDetails: () =>
    import("./agreement/CustomRewardsPayoutDetails").then((file) => file.CustomRewardsPayoutDetails),
});

/**
 * Not exported, since these steps are reached through redeemRewardsFlow, which is built from them
 * below and so has to come after them.
 */
const redemptionSteps = featureScreens("rewards", {
  createRewardsRedemption: () =>
    import("./redemption/CreateRewardsRedemption").then((file) => file.CreateRewardsRedemption),
  rewardsRedemptionReview: () =>
    import("./redemption/RewardsRedemptionReview").then((file) => file.RewardsRedemptionReview),
  rewardsFulfillmentTypeSelector: () =>
    import("./redemption/RewardsFulfillmentTypeSelector").then((file) => file.RewardsFulfillmentTypeSelector),
});

export const modals = featureScreens("rewards", {
  redeemRewardsFlow: { Component: flowOf(redemptionSteps) },
  rewardRedemptionDetails: {
    load: () => import("./history/RewardRedemptionDetails").then((file) => file.RewardRedemptionDetails),
    // Two redemptions get two ids, and the same one gets the same id again.
    getId: ({ redemptionId }) => redemptionId,
    isPage: true,
  },
});

/**
 * These modules hold several dialogs each, so their entries share one loader and pick their
 * component from the result. The module system keeps a loaded module, and a second dialog from it
 * costs no second download.
 */
const explanations = () => import("./points/explanations");
const outcomes = () => import("./redemption/outcomes");
const partners = () => import("./redemption/partners");

export const overlays = featureScreens("rewards", {
  connectToGiftCardPartnerDialog: () => partners().then((file) => file.ConnectToGiftCardPartnerDialog),
  customRewardsViewAgreementDetails: () =>
    import("./agreement/CustomRewardsViewAgreementDetails").then((file) => file.CustomRewardsViewAgreementDetails),
  redeemRewardsFailureDialog: () => outcomes().then((file) => file.RedeemRewardsFailureDialog),
  redeemRewardsPopup: () => import("./redemption/RedeemRewardsPopup").then((file) => file.RedeemRewardsPopup),
  redeemRewardsStatementCreditSuccessDialog: () =>
    outcomes().then((file) => file.RedeemRewardsStatementCreditSuccessDialog),
  rewardsHowCorvenaTravelWorksDialog: () => partners().then((file) => file.RewardsHowCorvenaTravelWorksDialog),
  rewardsHowToEarnDialog: () => explanations().then((file) => file.RewardsHowToEarnDialog),
  rewardsLearnMoreDialog: () => explanations().then((file) => file.RewardsLearnMoreDialog),
  rewardsPaymentPastDueDialog: () => explanations().then((file) => file.RewardsPaymentPastDueDialog),
  rewardsUnableToRedeemDialog: () => explanations().then((file) => file.RewardsUnableToRedeemDialog),
  // No screen of the app opens these yet: they wait for a backend that knows more.
  redeemRewardsConfirm: () => import("./redemption/RedeemRewardsConfirm").then((file) => file.RedeemRewardsConfirm),
  redeemRewardsSuccessDialog: () => outcomes().then((file) => file.RedeemRewardsSuccessDialog),
  rewardsForeignTransactionDialog: () => explanations().then((file) => file.RewardsForeignTransactionDialog),
});

/**
 * Declaration merging for the type checker alone: it registers nothing at run time. A group that
 * is added above has to be listed here too, or its names stay unknown to Screens.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof redemptionSteps>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
