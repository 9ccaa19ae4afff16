/*
 * Decides whether somebody can redeem rewards at all and, if so, returns a function that picks the
 * screen at the press. Permission, an active points policy and its starting time must all hold;
 * otherwise there is no function, and the menu shows no entry for rewards.
 */
import { ProductAnalytics } from "../configuration/registries";
import { MINIMUM_REQUIRED_POINTS_TO_REDEEM } from "../core/company/rewardPoints";
import { useIsPaymentPastDue } from "../core/company/useIsPaymentPastDue";
import { openScreen } from "../core/navigation/openScreen";
import { usePermittedActions } from "../core/permissions/usePermittedActions";
import type { PaymentPortal } from "./actionMenuBoundary";
import type { ActionMenuData } from "./useActionMenuData";

/** Leads to the rewards, or to why there are none now. Undefined for whoever can't redeem any. */
export function useRedeemRewards(user: ActionMenuData["user"], portal: PaymentPortal) {
  const { permittedActions } = usePermittedActions();
  const { isPaymentPastDue, pastDueBalance } = useIsPaymentPastDue();
  const { rewardsPolicy, redeemablePoints, billingInfo } = user?.company ?? {};
  // The policy counts in seconds and the clock in milliseconds: 1,700,000,000 becomes
  // 1,700,000,000,000. A missing time counts as 0, so it holds nobody back.
  const hasBegun = Date.now() > (rewardsPolicy?.redeemableAfter ?? 0) * 1000;
  const canRedeem = permittedActions?.rewardsRedemptionRedeem && rewardsPolicy?.isPointsActive && hasBegun;
  if (!canRedeem) return;
  return () => {
    ProductAnalytics.track("RewardsDashboard", { fromQuickActionsMenu: true });
    const pointsAccrued = redeemablePoints ?? 0;
    // An overdue payment comes before the points: somebody with too few points as well is told of
    // the payment. The way to pay is added only if the portal allows it.
    if (isPaymentPastDue) {
      openScreen("rewardsPaymentPastDueDialog", {
        amountPastDue: pastDueBalance,
        totalBalance: billingInfo?.accruedBalance ?? 0,
        ...(portal.canMakePayment && {
          navigateToPaymentPortal: portal.onAddPaymentPress,
          paymentButtonLabel: portal.paymentButtonLabel,
        }),
      });
    } else if (pointsAccrued < MINIMUM_REQUIRED_POINTS_TO_REDEEM)
      openScreen("rewardsUnableToRedeemDialog", { pointsAccrued });
    else openScreen("redeemRewardsPopup", { setOnSuccess() {} });
  };
}
