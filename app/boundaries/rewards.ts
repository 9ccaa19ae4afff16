import { setRewardsBoundary } from "~/zathen/rewards/boundary";
import { actionMenuBoundary } from "../action-menu/actionMenuBoundary";

/** Rewards lead to payments as the quick actions do. */
export const fillRewards = () =>
  setRewardsBoundary({ usePaymentPortal: () => actionMenuBoundary.get().usePaymentPortal() });
