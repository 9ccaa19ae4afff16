/*
 * Tells the app's navigation how to find the payment portal's screens. The payment steps form one
 * flow, which is itself a modal; the sheets and the dialog are registered apart, as overlays. Each
 * screen but that flow is given as a function around import(), so its module is fetched only when
 * that function is called.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const steps = featureScreens("company", {
  SingleProgramAmountSelection: {
    load: () => import("./SingleProgramAmountSelectionScreen").then((file) => file.SingleProgramAmountSelectionScreen),
    getId: ({ companyProgramUuid }) => companyProgramUuid,
  },
  PayOffBalanceScreen: () => import("./PayOffBalanceScreen").then((file) => file.PayOffBalanceScreen),
  PaymentConfirmScreen: {
    load: () => import("./PaymentConfirmScreen").then((file) => file.PaymentConfirmScreen),
    // Another amount makes another id: program p with 50 gives "p 50", with 75 it gives "p 75".
    getId: ({ programUuid, amount }) => `${programUuid} ${amount}`,
  },
  PaymentPortalPaymentMethodSelector: () =>
    import("./PaymentPortalPaymentMethodSelector").then((file) => file.PaymentPortalPaymentMethodSelector),
});

/** The instructions open over the payment portal, and lead back to it. */
export const modals = featureScreens("company", {
  PaymentPortalNavigator: { Component: flowOf(steps) },
  OtherWaysToPay: () => import("./OtherWaysToPay").then((file) => file.OtherWaysToPay),
});

export const overlays = featureScreens("company", {
  CompanyProgramSelectorBottomSheet: () =>
    import("./CompanyProgramSelectorBottomSheet").then((file) => file.CompanyProgramSelectorBottomSheet),
  SecuredFundsAreYouSureBottomSheet: () =>
    import("./SecuredFundsAreYouSureBottomSheet").then((file) => file.SecuredFundsAreYouSureBottomSheet),
  PaymentExceedsLimitDialog: () => import("./PaymentExceedsLimitDialog").then((file) => file.PaymentExceedsLimitDialog),
});

declare module "~/app/core/navigation" {
  // Declaration merging adds the screens of all three groups to the navigation module's own type.
  interface Screens extends ScreensOf<typeof steps>, ScreensOf<typeof modals>, ScreensOf<typeof overlays> {}
}
