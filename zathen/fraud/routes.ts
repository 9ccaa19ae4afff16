/*
 * Registers the screens of the fraud feature under the names that `openScreen` takes, in three
 * exported groups: tab screens, modals and overlays. Apart from the two flows, the screens sit
 * behind dynamic imports, so a module is loaded when its screen is needed and not with this table.
 * The two verification pages aren't exported themselves: `flowOf` wraps each one, and it reaches
 * the app as a modal. The dispute routes join the modals and overlays here.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";
import { disputeModals, disputeOverlays } from "./disputes/routes";

/** A payment that waits has a page of its own: the next one opens over it. */
const paymentOf = ({ acsTransactionId }: { acsTransactionId: string }) => acsTransactionId;

export const tabScreens = featureScreens("fraud", {
  transactionVerify3dsScreen: {
    load: () => import("./threeDs/TransactionVerify3dsScreen").then((file) => file.TransactionVerify3dsScreen),
    getId: paymentOf,
  },
  suspiciousActivityDetails: () =>
    import("./settings/SuspiciousActivityDetails").then((file) => file.SuspiciousActivityDetails),
});

/**
 * Both verification pages live in one module and share this import. Calling it twice is harmless,
 * as a module is evaluated once.
 */
const verification = () => import("./verification/TransactionVerify");

const verifyScreens = featureScreens("fraud", {
  transactionVerify: {
    load: () => verification().then((file) => file.TransactionVerify),
    getId: ({ alertId }) => alertId,
    isPage: true,
  },
});
const verifyTodoScreens = featureScreens("fraud", {
  transactionVerifyTodo: {
    load: () => verification().then((file) => file.TransactionVerifyTodo),
    getId: ({ transactionId }) => transactionId,
    isPage: true,
  },
});

/**
 * `flowOf` is called while this table is built, so both groups of verification screens must be
 * defined above it.
 */
const modalScreens = featureScreens("fraud", {
  phoneNumberScreen: () => import("./settings/PhoneNumberScreen").then((file) => file.PhoneNumberScreen),
  transactionVerifyFlow: { Component: flowOf(verifyScreens) },
  transactionVerifyTodoFlow: { Component: flowOf(verifyTodoScreens) },
});

export const modals = [...modalScreens, ...disputeModals];

const overlayScreens = featureScreens("fraud", {
  dailyLimitInterrupt: () => import("./settings/DailyLimitInterrupt").then((file) => file.DailyLimitInterrupt),
  smsOptInBottomSheet: () => import("./settings/SMSOptInBottomSheet").then((file) => file.SMSOptInBottomSheet),
  transactionNotRecognizedBottomSheet: () =>
    import("./verification/TransactionNotRecognizedBottomSheet").then(
      (file) => file.TransactionNotRecognizedBottomSheet,
    ),
  transactionRecognizedDialog: () =>
    import("./verification/TransactionRecognizedDialog").then((file) => file.TransactionRecognizedDialog),
  threeDsNewCardOrderedSheet: () =>
    import("./threeDs/ThreeDsNewCardOrderedSheet").then((file) => file.ThreeDsNewCardOrderedSheet),
  threeDsTransactionRecognizedDialog: () =>
    import("./threeDs/ThreeDsTransactionRecognizedDialog").then((file) => file.ThreeDsTransactionRecognizedDialog),
  transactionVerify3dsBottomSheet: {
    load: () =>
      import("./threeDs/TransactionVerify3dsBottomSheet").then((file) => file.TransactionVerify3dsBottomSheet),
    getId: paymentOf,
    isPage: true, // the shop still waits: whoever has lost the connection answers again
  },
});

export const overlays = [...overlayScreens, ...disputeOverlays];

/**
 * Declaration merging adds these screens and their parameters to the app-wide `Screens`. A new
 * `featureScreens` group in this file has to be listed here too, or that type doesn't know its
 * names.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof verifyScreens>,
      ScreensOf<typeof verifyTodoScreens>,
      ScreensOf<typeof modalScreens>,
      ScreensOf<typeof overlayScreens> {}
}
