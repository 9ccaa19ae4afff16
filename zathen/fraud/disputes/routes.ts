/*
 * Names the dispute screens for the navigation and ties each name to its code. Apart from
 * disputeFlow, the entries load their module through import(), which runs only when the function
 * around it is called. The form and the merchant page aren't exported by themselves: disputeFlow
 * holds them, wrapped by flowOf.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

const disputeScreens = featureScreens("fraud", {
  disputeForm: { load: () => import("./form/DisputeForm").then((file) => file.DisputeForm), isPage: true },
  disputeContactMerchantScreen: () =>
    import("./form/ContactMerchantPage").then((file) => file.DisputeContactMerchantScreen),
});

export const disputeModals = featureScreens("fraud", {
  discrepancyList: () => import("./DiscrepancyList").then((file) => file.DiscrepancyList),
  disputeFlow: { Component: flowOf(disputeScreens) },
});

const errorDialogs = () => import("./cancellation/errorDialogs");

export const disputeOverlays = featureScreens("fraud", {
  disputeTypeSelectDialog: () => import("./DisputeTypeSelectDialog").then((file) => file.DisputeTypeSelectDialog),
  disputeCancelCardDialog: () =>
    import("./cancellation/DisputeCancelCardDialog").then((file) => file.DisputeCancelCardDialog),
  disputeCancelErrorDialog: () => errorDialogs().then((file) => file.DisputeCancelErrorDialog),
  disputeUnableToCancelDialog: () => errorDialogs().then((file) => file.DisputeUnableToCancelDialog),
});

/**
 * Merges the types of all three lists into the navigation's own interface, so an entry added to
 * one of them needs no second declaration here.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof disputeScreens>,
      ScreensOf<typeof disputeModals>,
      ScreensOf<typeof disputeOverlays> {}
}
