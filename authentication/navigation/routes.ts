import { LockedScreenOptions } from "~/app/core/navigation/LockedScreen";
import { featureScreens } from "~/app/core/navigation/screens";
import { LoginScreen } from "../screens/login/LoginScreen";

const chooseAuth = () => import("../screens/chooseAuth/ChooseAuthTypeScreen");
const lockedIf = (isLocked: boolean) => (isLocked ? LockedScreenOptions : {});

/** The sign-in screens that fill the phone. */
export const AuthScreens = featureScreens("login", {
  chooseAuth: {
    load: () => chooseAuth().then((file) => file.RootChooseAuthTypeScreen),
    options: LockedScreenOptions,
  },
  login: {
    Component: LoginScreen, // what most people see first
    // With a stored credential it is the lock of the app.
    options: ({ credsType = "NONE" }) => lockedIf(credsType !== "NONE"),
  },
  pinConfirm: () => import("../screens/pin/PinConfirmScreen").then((file) => file.PinConfirmScreen),
  pinSet: () => import("../screens/pin/PinSetScreen").then((file) => file.PinSetScreen),
  pinRequest: {
    load: () => import("../screens/pin/PinRequestScreen").then((file) => file.PinRequestScreen),
    options: ({ disableHardwareBackButton }) => lockedIf(disableHardwareBackButton),
  },
});

/** What a signed-in person reaches from every tab. */
export const AuthTabScreens = featureScreens("login", {
  chooseAuth: () => chooseAuth().then((file) => file.ChooseAuthTypeScreen),
});

/** Sheets and dialogs over the sign-in screens. */
export const AuthOverlays = featureScreens("login", {
  pinTipsBottomSheet: () => import("../screens/pin/PinTipsBottomSheet").then((file) => file.PinTipsBottomSheet),
});

/** Sign-in screens that come up from below. */
export const AuthModals = featureScreens("login", {});
