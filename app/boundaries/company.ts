import { usePaymentPortal } from "~/zathen/company/portal/usePaymentPortal";
import { setRewardsBoundary } from "~/zathen/rewards/boundary";
import { actionMenuBoundary } from "../action-menu/actionMenuBoundary";
import { lazyScreen } from "../core/navigation/lazyScreen";
import { homeBoundary } from "../home/widget";

/** Whoever may pay for the company can do so from anywhere. */
export function fillPaymentPortal() {
  actionMenuBoundary.set({ usePaymentPortal });
  setRewardsBoundary({ usePaymentPortal });
}

/** The home page tells what the company owes. */
export const fillHome = () =>
  homeBoundary.set({
    CreditLineWidget: lazyScreen(() =>
      import("~/zathen/company/home/CreditLineWidget").then((file) => file.CreditLineWidget),
    ),
  });
