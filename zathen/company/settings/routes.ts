/*
 * Registers the company's settings screens by name, with loaders that import a screen's module
 * when it is asked for. The screens fall into tab screens, a modal flow and overlays, and the
 * steps of choosing a billing cycle live inside that flow. The declaration at the end adds all
 * these names to the navigation types.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("company", {
  PaymentSettingsScreen: () => import("./PaymentSettingsScreen").then((file) => file.PaymentSettingsScreen),
  AutomaticPaymentsScreen: () => import("./AutomaticPaymentsScreen").then((file) => file.AutomaticPaymentsScreen),
  AutodraftPaymentMethodSelector: {
    load: () => import("./AutodraftPaymentMethodSelector").then((file) => file.AutodraftPaymentMethodSelector),
    isPage: false,
  },
  WireAndACHSettingsSelector: {
    load: () => import("./WireAndACHSettingsSelector").then((file) => file.WireAndACHSettingsSelector),
    isPage: false,
  },
  // No screen of the app opens this yet: it waits for a backend that knows more.
  LowBalanceAutopayScreen: {
    load: () => import("./LowBalanceAutopayScreen").then((file) => file.LowBalanceAutopayScreen),
    isPage: false,
  },
});

/**
 * Two steps share this module; importing it a second time gives the one already loaded.
 */
const daysOfMonth = () => import("./BillingDayOfTheMonthSelector");

/**
 * Not exported, as these are reached through BillingFrequencyNavigator, which takes the wanted
 * step as its screen parameter.
 */
const steps = featureScreens("company", {
  BillingFrequencySelector: () => import("./BillingFrequencySelector").then((file) => file.BillingFrequencySelector),
  BillingDayOfTheWeekSelector: () =>
    import("./BillingDayOfTheWeekSelector").then((file) => file.BillingDayOfTheWeekSelector),
  BillingDayOfTheMonthSelector: () => daysOfMonth().then((file) => file.BillingDayOfTheMonthSelector),
  BillingSemiMonthlySelector: () => daysOfMonth().then((file) => file.BillingSemiMonthlySelector),
});

/**
 * Given as a ready component instead of a loader, because the flow is built here; its steps are
 * still loaded on their own.
 */
export const modals = featureScreens("company", { BillingFrequencyNavigator: { Component: flowOf(steps) } });

const automaticPayments = () => import("./AutomaticPaymentsSheets");

export const overlays = featureScreens("company", {
  TurnOnAutomaticPaymentsBottomSheet: () => automaticPayments().then((file) => file.TurnOnAutomaticPaymentsBottomSheet),
  TurnOffAutomaticPaymentsBottomSheet: () =>
    automaticPayments().then((file) => file.TurnOffAutomaticPaymentsBottomSheet),
  ConfirmBillingCycleChangeBottomSheet: () =>
    import("./ConfirmBillingCycleChangeBottomSheet").then((file) => file.ConfirmBillingCycleChangeBottomSheet),
  NeedsToPayOffBalanceBottomSheet: () =>
    import("./NeedsToPayOffBalanceBottomSheet").then((file) => file.NeedsToPayOffBalanceBottomSheet),
});

/**
 * Merges into the interface of the navigation module. A new group of screens has to be added here
 * too, or its names stay unknown to the types.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof steps>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
