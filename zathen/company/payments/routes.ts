/*
 * Registers the company's payment screens and overlays by name, with each module loaded through a
 * dynamic import when its loader is called.
 */
import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("company", {
  Payments: () => import("./Payments").then((file) => file.Payments),
  PaymentDetailsScreen: {
    load: () => import("./PaymentDetailsScreen").then((file) => file.PaymentDetailsScreen),
    // The payment's id tells one details screen from another.
    getId: ({ paymentId }) => paymentId,
  },
  DepositHistoryScreen: () => import("./DepositHistoryScreen").then((file) => file.DepositHistoryScreen),
  DepositHistoryDetailsScreen: () =>
    import("./DepositHistoryDetailsScreen").then((file) => file.DepositHistoryDetailsScreen),
});

export const overlays = featureScreens("company", {
  PaymentInfoSheet: () => import("./PaymentInfoSheet").then((file) => file.PaymentInfoSheet),
});

/**
 * Type merging lets navigation calls know these names and props.
 */
declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof overlays> {}
}
