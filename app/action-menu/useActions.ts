/*
 * Builds the quick actions, with their words, pictures and what a press does, from the user's
 * data, the permissions and what other features have put into the boundary. An action that isn't
 * offered is undefined under its key, and the pickers in actionsFor drop it. So two things decide
 * what is seen: whether an action exists here, and whether the role calls for it there. Presses
 * lead to screens, to the shared funds and receipt code, or to the boundary's functions.
 */
import type { ImageSourcePropType } from "react-native";
import { useThemeImages } from "~/lumbrel/src/theme/theme";
import { customText } from "../configuration/registries";
import { useFeatureFlags } from "../core/featureFlags/useFeatureFlags";
import { requestCameraPermission } from "../core/filePicker/requestCameraPermission";
import { useSendRequestFunds } from "../core/funds/useSendRequestFunds";
import { openScreen } from "../core/navigation/openScreen";
import { useRestrictedPermissions } from "../core/permissions/restrictedPermissions";
import { ShareUtils, ShortcutType } from "../core/sharedIn/ShareUtils";
import { actionMenuBoundary } from "./actionMenuBoundary";
import { actionPictures } from "./actionPictures";
import type { ActionMenuData } from "./useActionMenuData";
import { useRedeemRewards } from "./useRedeemRewards";

/**
 * One entry of the menu. The title serves wherever no shortTitle is given.
 */
export type Action = {
  title: string;
  /** In the sheet, where there is less room. */
  shortTitle?: string;
  subtitle: string;
  imageSrc: ImageSourcePropType | undefined;
  onPress(): void;
  /** It leads back to the list from which it was chosen. */
  keepsList?: boolean;
};

/**
 * Key of the feature flag that decides whether a receipt can also be chosen as a file.
 */
const readsReceipts = "rollout-mobile-ferrow-quenlo";

/** Whoever can choose a file as well needs no camera. */
async function addReceipt(hasPicker: boolean) {
  // With the picker the permission isn't even asked for, as the check stops at the first true
  // value. Without it, a refusal ends the press and no shortcut is triggered.
  if (hasPicker || (await requestCameraPermission())) ShareUtils.triggerShortcut(ShortcutType.ADD_RECEIPT, hasPicker);
}

/** All quick actions, without those that the company doesn't work with or that somebody may not begin. */
export function useActions({ user, permittedActions }: ActionMenuData) {
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  const { sendFunds, requestFunds } = useSendRequestFunds();
  // Until a feature fills the boundary its defaults hold: no handler for reimbursements, and a
  // portal that can't take payments. Both entries are then left out below.
  const { useHandleAddReimbursementPress, usePaymentPortal } = actionMenuBoundary.useBoundary();
  const addReimbursement = useHandleAddReimbursementPress();
  const portal = usePaymentPortal();
  const redeemRewards = useRedeemRewards(user, portal);
  const { flags } = useFeatureFlags({ [readsReceipts]: false });
  const { actionMenu } = useThemeImages();
  // Before the user has loaded there is no company either, so each value taken from it must bear
  // being undefined.
  const { id: currentUserId = "", company } = user ?? {};
  const { defaultBudget, allowOffCyclePayment } = company ?? {};
  // The details are built even when the action isn't offered, which is why the handlers inside
  // them are called with "?.".
  const action = (isOffered: unknown, details: Action) => (isOffered ? details : undefined);

  return {
    newCard: {
      title: "New virtual card",
      subtitle: "Create a virtual card with a unique 16 digit number.",
      imageSrc: actionPictures.newCard,
      onPress: () => unlessRestricted(user, () => openScreen("cardCreateFlow", { screen: "cardCreateScreen" })),
    },
    sendFunds: {
      title: "Send funds",
      subtitle: "Send funds to someone from a budget you own.",
      imageSrc: actionPictures.sendFunds,
      // The budget's id is read at the press and may be undefined; without a sendFunds function
      // nothing happens.
      onPress: () => unlessRestricted(user, () => sendFunds?.(defaultBudget?.id)),
    },
    requestFunds: {
      title: "Request funds",
      shortTitle: "+ Request funds",
      subtitle: "Request funds from a budget you belong to.",
      imageSrc: actionPictures.requestFunds,
      onPress: () => unlessRestricted(user, () => requestFunds?.(defaultBudget?.id)),
    },
    receipt: {
      title: "+ Receipt",
      subtitle: "Add a receipt to your transaction",
      imageSrc: actionMenu?.transactionReceipt,
      // Only a flag that is exactly true brings the picker; any other value leads through the
      // camera permission.
      onPress: () => void addReceipt(flags[readsReceipts] === true),
      keepsList: true,
    },
    reimbursement: action(addReimbursement, {
      title: "New reimbursement",
      shortTitle: "+ Reimbursement",
      subtitle: `Request a reimbursement for spending that happened outside of ${customText.appName}.`,
      imageSrc: actionPictures.reimbursement,
      onPress: () => addReimbursement?.(defaultBudget?.id ?? "", currentUserId),
      keepsList: true,
    }),
    payment: action(portal.canMakePayment && allowOffCyclePayment, {
      title: portal.paymentButtonLabel,
      subtitle: "Pay down your credit line and free up your capital.",
      imageSrc: actionPictures.payment,
      // Called on the portal object, so onAddPaymentPress gets no press event as an argument.
      onPress: () => portal.onAddPaymentPress(),
    }),
    rewards: action(redeemRewards, {
      title: "Redeem rewards",
      subtitle: "Use your earned points to redeem a reward.",
      imageSrc: actionPictures.rewards,
      onPress: () => redeemRewards?.(),
    }),
    newPerson: action(permittedActions?.createUsers, {
      title: "New person",
      subtitle: "Create a new user.",
      imageSrc: actionPictures.newPerson,
      // Goes straight to the screen without the restriction dialog, since createUsers already
      // decides whether the entry exists.
      onPress: () => openScreen("addPersonFlow", { screen: "addPersonScreen" }),
    }),
    newBudget: {
      title: "New budget",
      subtitle: "Create a new budget to plan spending.",
      imageSrc: actionPictures.newBudget,
      onPress: () => openScreen("budgetCreateEditFlow", { screen: "budgetCreate" }),
    },
  };
}

export type Actions = ReturnType<typeof useActions>;
