/*
 * Declares the screens of the bank accounts feature in four tables, each tying screen names to
 * functions that import the module when called. Three tables are exported; the manual steps are
 * instead wrapped by flowOf into one modal entry and reached through that navigator. The
 * declaration at the end merges what ScreensOf derives from all four into the navigation module's
 * Screens interface, so a further table has to be added there as well.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("bank-accounts", {
  BankAccounts: () => import("./list/BankAccounts").then((file) => file.BankAccounts),
  AccountDetailsScreen: {
    load: () => import("./account/AccountDetailsScreen").then((file) => file.AccountDetailsScreen),
    // Derives the screen's id from its params, so different accounts yield different ids.
    getId: ({ accountId }) => accountId,
  },
  AccountEditNicknameScreen: {
    load: () => import("./account/AccountEditNicknameScreen").then((file) => file.AccountEditNicknameScreen),
    // This screen is given the whole account object, not the bare id that the details screen gets,
    // so the id is read out of it.
    getId: ({ account }) => account.id,
    isPage: false,
  },
  ManageBankConnectionScreen: {
    load: () => import("./connection/ManageBankConnectionScreen").then((file) => file.ManageBankConnectionScreen),
    getId: ({ connectionGuid }) => connectionGuid,
  },
  BankAggregatorMx: () => import("./linking/BankAggregatorMx").then((file) => file.BankAggregatorMx),
});

/** Adds an account by its numbers, and proves whose it is. */
const manualSteps = featureScreens("bank-accounts", {
  ManuallyLinkBankAccountScreen: () =>
    import("./linking/ManuallyLinkBankAccountScreen").then((file) => file.ManuallyLinkBankAccountScreen),
  UploadBankDocumentsScreen: {
    load: () => import("./linking/UploadBankDocumentsScreen").then((file) => file.UploadBankDocumentsScreen),
    getId: ({ bankId }) => bankId,
  },
  AccountTypeSelector: () => import("./linking/AccountTypeSelector").then((file) => file.AccountTypeSelector),
});

/**
 * flowOf runs while this module is evaluated, so manualSteps has to be declared above. The
 * navigator is given as a ready Component, and only its steps are imported on demand.
 */
export const modals = featureScreens("bank-accounts", {
  PaymentAuthorizationForm: {
    load: () => import("./account/PaymentAuthorizationForm").then((file) => file.PaymentAuthorizationForm),
    getId: ({ accountIds }) => accountIds,
  },
  LinkManualBankAccountNavigator: { Component: flowOf(manualSteps) },
});

/**
 * Each of these modules supplies several entries below, which share one loader and differ in the
 * export they pick. Importing the same module again resolves to the same instance, so a second
 * dialog from it costs no second load.
 */
const widgetDialogs = () => import("./linking/widgetDialogs");
const connectionDialogs = () => import("./connection/connectionDialogs");
const deletion = () => import("./account/DeleteBankAccountDialog");

export const overlays = featureScreens("bank-accounts", {
  AccountOptionsBottomSheet: () =>
    import("./account/AccountOptionsBottomSheet").then((file) => file.AccountOptionsBottomSheet),
  AuthToPullPaymentsSheet: () =>
    import("./account/AuthToPullPaymentsSheet").then((file) => file.AuthToPullPaymentsSheet),
  ConfirmPrimaryAccountSheet: () =>
    import("./account/ConfirmPrimaryAccountSheet").then((file) => file.ConfirmPrimaryAccountSheet),
  CouldNotBeDisconnectedDialog: () => connectionDialogs().then((file) => file.CouldNotBeDisconnectedDialog),
  DeleteBankAccountDialog: () => deletion().then((file) => file.DeleteBankAccountDialog),
  DeletePrimaryAccountErrorDialog: () => deletion().then((file) => file.DeletePrimaryAccountErrorDialog),
  DeleteBankConnectionDialog: () => connectionDialogs().then((file) => file.DeleteBankConnectionDialog),
  ErrorConnectingAccountSheet: () => widgetDialogs().then((file) => file.ErrorConnectingAccountSheet),
  MxWidgetInformationSheet: () => widgetDialogs().then((file) => file.MxWidgetInformationSheet),
  ErrorLoadingMXDialog: () => widgetDialogs().then((file) => file.ErrorLoadingMXDialog),
  ManageConnectionBottomSheet: () => connectionDialogs().then((file) => file.ManageConnectionBottomSheet),
  // No screen of the app opens this yet: it waits for a backend that knows more.
  TakingLongerThanExpectedDialog: () => widgetDialogs().then((file) => file.TakingLongerThanExpectedDialog),
});

/**
 * Adds to the existing interface and doesn't replace it. The manual steps are listed although
 * their table isn't exported, so their names are known to the types beside the others.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof manualSteps>,
      ScreensOf<typeof modals>,
      ScreensOf<typeof overlays> {}
}
