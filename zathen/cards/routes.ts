import { featureScreens, type ScreensOf } from "~/app/core/navigation";

export const tabScreens = featureScreens("cards", {
  walletScreen: () => import("./wallet/WalletScreen").then((file) => file.WalletScreen),
  cardActivateScreen: {
    load: () => import("./activation/CardActivateScreen").then((file) => file.CardActivateScreen),
    getId: ({ cardId }) => cardId,
  },
  cardDetailsScreen: {
    load: () => import("./details/CardDetailsScreen").then((file) => file.CardDetailsScreen),
    getId: ({ cardId, alertId }) => cardId || alertId,
  },
  multiCardDetailsScreen: {
    load: () => import("./details/MultiCardDetailsScreen").then((file) => file.MultiCardDetailsScreen),
    getId: ({ cardId }) => cardId,
  },
});

/** From a purchase, which lies above the tabs, a card opens over it and leads back to it. */
export const modals = tabScreens.filter(({ name }) => name === "cardDetailsScreen");

export const overlays = featureScreens("cards", {
  mccRestrictionsBottomSheet: () =>
    import("./details/MccRestrictionsBottomSheet").then((file) => file.MccRestrictionsBottomSheet),
  replaceCardBottomSheet: () =>
    import("./replacement/ReplaceCardBottomSheet").then((file) => file.ReplaceCardBottomSheet),
  cardBackExampleDialog: () => import("./activation/CardBackExampleDialog").then((file) => file.CardBackExampleDialog),
  replaceCardDialog: () => import("./replacement/ReplaceCardDialog").then((file) => file.ReplaceCardDialog),
  unfreezeFraudCardDialog: () =>
    import("./replacement/UnfreezeFraudCardDialog").then((file) => file.UnfreezeFraudCardDialog),
  virtualCardButtonBottomSheet: () =>
    import("./wallet/VirtualCardButtonBottomSheet").then((file) => file.VirtualCardButtonBottomSheet),
});

declare module "~/app/core/navigation" {
  interface Screens extends ScreensOf<typeof tabScreens>, ScreensOf<typeof overlays> {}
}
