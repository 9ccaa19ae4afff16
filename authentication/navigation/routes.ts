/*
 * Registers the sign-in screens in four groups: full screens, a tab screen, overlays and modals.
 * All but `LoginScreen` are given as functions around a dynamic import, so their modules are not
 * requested until such a function is called. The declaration at the end adds the names of all four
 * groups to the app's own list of screens.
 */
import { LockedScreenOptions } from "~/app/core/navigation/LockedScreen";
import { featureScreens, type ScreensOf } from "~/app/core/navigation/screens";
import { LoginScreen } from "../screens/login/LoginScreen";

/**
 * Shared by two entries that take different exports of the same module: `RootChooseAuthTypeScreen`
 * for the full screen and `ChooseAuthTypeScreen` for the tabs.
 */
const chooseAuth = () => import("../screens/chooseAuth/ChooseAuthTypeScreen");
/**
 * One loader under two names, `smsCodeInput` and `smsCodeInputModal`, so the same component serves
 * as a full screen and as a modal.
 */
const smsCodeInput = () => import("../screens/mfa/SMSCodeInputScreen").then((file) => file.SMSCodeInputScreen);
/**
 * The empty object adds no options, so a screen that isn't locked keeps its defaults. For `login`,
 * a `credsType` of "PIN" gives the locked options; "NONE" or a missing one gives none.
 */
const lockedIf = (isLocked: boolean) => (isLocked ? LockedScreenOptions : {});

/** The sign-in screens that fill the phone. */
export const AuthScreens = featureScreens("login", {
  awaiting3faConfirmation: () =>
    import("../screens/device/Awaiting3faConfirmationScreen").then((file) => file.Awaiting3faConfirmationScreen),
  chooseAuth: {
    // Locked whatever the parameters are, unlike `login` and `pinRequest`, which decide by theirs.
    load: () => chooseAuth().then((file) => file.RootChooseAuthTypeScreen),
    isNext: true,
    options: LockedScreenOptions,
  },
  chooseMfaType: () => import("../screens/mfa/ChooseMfaTypeScreen").then((file) => file.ChooseMfaTypeScreen),
  forgotPassword: () => import("../screens/password/ForgotPasswordScreen").then((file) => file.ForgotPasswordScreen),
  countrySelector: () =>
    import("../screens/countries/CountrySelectorScreen").then((file) => file.CountrySelectorScreen),
  login: {
    Component: LoginScreen, // what most people see first
    // With a stored credential it is the lock of the app.
    options: ({ credsType = "NONE" }) => lockedIf(credsType !== "NONE"),
  },
  mfaPhoneInput: () => import("../screens/mfa/MFAPhoneInputScreen").then((file) => file.MFAPhoneInputScreen),
  pinSet: {
    load: () => import("../screens/pin/PinSetScreen").then((file) => file.PinSetScreen),
    isNext: true,
  },
  pinConfirm: {
    load: () => import("../screens/pin/PinConfirmScreen").then((file) => file.PinConfirmScreen),
    isNext: true,
  },
  pinRequest: {
    load: () => import("../screens/pin/PinRequestScreen").then((file) => file.PinRequestScreen),
    // Whoever opens the screen decides through this parameter whether it acts as a lock or can be
    // left.
    options: ({ disableHardwareBackButton }) => lockedIf(disableHardwareBackButton),
  },
  setPassword: () => import("../screens/password/SetPasswordScreen").then((file) => file.SetPasswordScreen),
  totpCodeInput: () => import("../screens/mfa/TotpCodeInputContent").then((file) => file.TotpCodeInputContent),
  totpSetup: () => import("../screens/mfa/TotpSetupScreen").then((file) => file.TotpSetupScreen),
  smsCodeInput,
});

/** What a signed-in person reaches from every tab. */
export const AuthTabScreens = featureScreens("login", {
  // Has the same key as the full screen above but its own component, and it carries no locked
  // options, so a signed-in person can leave it.
  chooseAuth: () => chooseAuth().then((file) => file.ChooseAuthTypeScreen),
});

/** Sheets and dialogs over the sign-in screens. */
export const AuthOverlays = featureScreens("login", {
  loginAfterPasswordSetDialog: () =>
    import("../screens/password/LoginAfterPasswordSetDialog").then((file) => file.LoginAfterPasswordSetDialog),
  passwordTipsBottomSheet: () =>
    import("../screens/password/PasswordTipsBottomSheet").then((file) => file.PasswordTipsBottomSheet),
  pinTipsBottomSheet: () => import("../screens/pin/PinTipsBottomSheet").then((file) => file.PinTipsBottomSheet),
  requestExpiredBottomSheet: () =>
    import("../screens/password/RequestExpiredBottomSheetScreen").then((file) => file.RequestExpiredBottomSheetScreen),
});

/** Sign-in screens that come up from below. */
export const AuthModals = featureScreens("login", {
  signupWebView: () => import("../screens/signup/SignupWebView").then((file) => file.SignupWebView),
  smsCodeInputModal: smsCodeInput,
  compromisedPassword: () =>
    import("../screens/password/CompromisedPasswordScreen").then((file) => file.CompromisedPasswordScreen),
});

declare module "~/app/core/navigation" {
  // The names and parameters are derived from the four objects, so a screen added to one of them
  // is known here without further work, while a new group has to be added to this list.
  // `chooseAuth` comes from two groups; TypeScript accepts that only while both give it the same
  // type.
  interface Screens
    extends ScreensOf<typeof AuthScreens>,
      ScreensOf<typeof AuthTabScreens>,
      ScreensOf<typeof AuthOverlays>,
      ScreensOf<typeof AuthModals> {}
}
