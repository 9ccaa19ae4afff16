/*
 * Registers the card screens of the app in lists, by where they are shown: in the tabs, before
 * somebody may go on, as modals, or as overlays. Each entry names a screen and says how to load
 * it, mostly through an `import()` that runs only when the screen's loader is called, so this
 * module pulls in no screen by itself. An entry is either that loader alone or an object with a
 * loader or component and further settings. The keys serve as the screen names, and the
 * declaration at the end adds them with their parameters to the types of the navigation.
 */
import { featureScreens, flowOf, LockedScreenOptions, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("cards", {
  walletScreen: () => import("./wallet/WalletScreen").then((file) => file.WalletScreen),
  cardActivateScreen: {
    load: () => import("./activation/CardActivateScreen").then((file) => file.CardActivateScreen),
    // The id comes from the parameters, so two cards give two different ids, and the same card
    // gives the same one again.
    getId: ({ cardId }) => cardId,
    isPage: false,
  },
  cardDetailsScreen: {
    // `modals` finds this entry by its name and lists it a second time. Whoever renames the key
    // must rename it there too, or the filter matches nothing and the details no longer open as a
    // modal.
    load: () => import("./details/CardDetailsScreen").then((file) => file.CardDetailsScreen),
    // Details can be asked for by card or by alert. The card wins when both are given: `c1` with
    // `a7` gives `c1`, and `a7` counts only when there is no card id. With `||` an empty card id
    // also falls through to the alert.
    getId: ({ cardId, alertId }) => cardId || alertId,
  },
  multiCardDetailsScreen: {
    load: () => import("./details/MultiCardDetailsScreen").then((file) => file.MultiCardDetailsScreen),
    getId: ({ cardId }) => cardId,
  },
  shippingStatusScreen: () => import("./order/ShippingStatusScreen").then((file) => file.ShippingStatusScreen),
  shippingStatusTrackingScanEventsScreen: () =>
    import("./order/ShippingStatusTrackingScanEventsScreen").then(
      (file) => file.ShippingStatusTrackingScanEventsScreen,
    ),
  cardBlockedScreen: {
    load: () => import("./order/CardBlockedScreen").then((file) => file.CardBlockedScreen),
    // One card can be blocked more than once, so the card alone doesn't tell two such screens
    // apart. Card `c1` with `insertedAt` `t1` gives `c1 t1`, and with `t2` it gives `c1 t2`.
    getId: ({ cardId, insertedAt }) => `${cardId} ${insertedAt}`,
  },
  cardOrderTrackingScreen: {
    load: () => import("./order/CardOrderTrackingScreen").then((file) => file.CardOrderTrackingScreen),
    getId: ({ cardOrderId }) => cardOrderId,
  },
  // No screen of the app opens this yet: it waits for a backend that knows more.
  physicalCardOwnerOnlySelectScreen: {
    load: () =>
      import("./form/PhysicalCardOwnerOnlySelectScreen").then((file) => file.PhysicalCardOwnerOnlySelectScreen),
    getId: ({ budgetId }) => budgetId,
  },
});

/**
 * Two entries share this loader: the locked form in `screens` and the plain one in `modalScreens`.
 * They take different exports of one module, which is evaluated only once however often it's
 * imported.
 */
const addressRequest = () => import("./order/AddressRequestFormScreen");

/** What must be answered before somebody goes on. */
export const screens = featureScreens("cards", {
  dateOfBirthRequestForm: {
    load: () => import("./order/DateOfBirthRequestFormScreen").then((file) => file.DateOfBirthRequestFormScreen),
    options: LockedScreenOptions,
  },
  addressRequestFormScreen: {
    // Takes the locked variant of the form, whereas `addressRequestFormModal` takes the plain one
    // from the same module.
    load: () => addressRequest().then((file) => file.LockedAddressRequestFormScreen),
    options: LockedScreenOptions,
  },
});

/**
 * Making and editing a card share one module as well, so whichever comes first loads the code for
 * both.
 */
const cardForm = () => import("./form/CardForm");

/**
 * These two lists aren't exported. They reach the app through the flows in `modalScreens`, where
 * `flowOf` is called as soon as this module is evaluated. They must therefore stand above it,
 * since a `const` can't be read before its line has run.
 */
const createScreens = featureScreens("cards", { cardCreateScreen: () => cardForm().then((file) => file.CardForm) });
const editScreens = featureScreens("cards", {
  cardEditScreen: { load: () => cardForm().then((file) => file.CardEditScreen), getId: ({ cardId }) => cardId },
});

const modalScreens = featureScreens("cards", {
  additionalCardUsersSheet: {
    load: () => import("./wallet/AdditionalCardUsersSheet").then((file) => file.AdditionalCardUsersSheet),
    getId: ({ cardId }) => cardId,
  },
  cardCreateFlow: { Component: flowOf(createScreens) },
  cardEditFlow: { Component: flowOf(editScreens) },
  addressRequestFormModal: () => addressRequest().then((file) => file.AddressRequestFormScreen),
  cardOrderScreen: () => import("./order/CardOrderScreen").then((file) => file.CardOrderScreen),
  addressPickerScreen: () => import("./order/AddressPickerScreen").then((file) => file.AddressPickerScreen),
  cardLimitFormScreen: () => import("./form/CardLimitFormScreen").then((file) => file.CardLimitFormScreen),
  cardNotificationSettingsSheet: () =>
    import("./spendTarget/CardNotificationSettings").then((file) => file.CardNotificationSettings),
  budgetSelectPerson: () => import("./form/BudgetSelectPerson").then((file) => file.BudgetSelectPerson),
});

/** From a purchase, which lies above the tabs, a card opens over it and leads back to it. */
export const modals = [...modalScreens, ...tabScreens.filter(({ name }) => name === "cardDetailsScreen")];

/**
 * Bottom sheets and dialogs. All of them are given as a loader alone, so none sets options or an
 * id of its own.
 */
export const overlays = featureScreens("cards", {
  autoCreateFirstVirtualCardButtonBottomSheet: () =>
    import("./wallet/AutoCreateFirstVirtualCardButtonBottomSheet").then(
      (file) => file.AutoCreateFirstVirtualCardButtonBottomSheet,
    ),
  cardOrderSelectBottomSheet: () =>
    import("./order/CardOrderSelectBottomSheet").then((file) => file.CardOrderSelectBottomSheet),
  dateOfBirthRequestConfirmationBottomSheet: () =>
    import("./order/DateOfBirthRequestConfirmationBottomSheet").then(
      (file) => file.DateOfBirthRequestConfirmationBottomSheet,
    ),
  shippingMethodBottomSheet: () =>
    import("./order/ShippingMethodBottomSheet").then((file) => file.ShippingMethodBottomSheet),
  cardTypeBottomSheet: () => import("./form/CardTypeBottomSheet").then((file) => file.CardTypeBottomSheet),
  changeCardOwnerTermsAndConditionsBottomSheet: () =>
    import("./form/ChangeCardOwnerTermsAndConditionsBottomSheet").then(
      (file) => file.ChangeCardOwnerTermsAndConditionsBottomSheet,
    ),
  mccRestrictionsBottomSheet: () =>
    import("./details/MccRestrictionsBottomSheet").then((file) => file.MccRestrictionsBottomSheet),
  replaceCardBottomSheet: () =>
    import("./replacement/ReplaceCardBottomSheet").then((file) => file.ReplaceCardBottomSheet),
  cardBackExampleDialog: () => import("./activation/CardBackExampleDialog").then((file) => file.CardBackExampleDialog),
  replaceCardDialog: () => import("./replacement/ReplaceCardDialog").then((file) => file.ReplaceCardDialog),
  replaceCardButtonBottomSheet: () =>
    import("./wallet/ReplaceCardButtonBottomSheet").then((file) => file.ReplaceCardButtonBottomSheet),
  unfreezeFraudCardDialog: () =>
    import("./replacement/UnfreezeFraudCardDialog").then((file) => file.UnfreezeFraudCardDialog),
  virtualCardButtonBottomSheet: () =>
    import("./wallet/VirtualCardButtonBottomSheet").then((file) => file.VirtualCardButtonBottomSheet),
  // No screen of the app opens these yet: they wait for a backend that knows more.
  fraudReportedDialog: () => import("./replacement/FraudReportedDialog").then((file) => file.FraudReportedDialog),
  shippingStatusBottomSheet: () =>
    import("./order/ShippingStatusBottomSheet").then((file) => file.ShippingStatusBottomSheet),
});

/**
 * Merges the names and parameters of the lists into the interface that the navigation declares. A
 * new list must be added here as well, or its screens stay unknown to the types. `modals` isn't
 * named, because its entries come from `modalScreens` and `tabScreens`, which already are.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof screens>,
      ScreensOf<typeof createScreens>,
      ScreensOf<typeof editScreens>,
      ScreensOf<typeof modalScreens>,
      ScreensOf<typeof overlays> {}
}
