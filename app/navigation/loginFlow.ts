import dayjs from "dayjs";
import type { AuthContext } from "~/authentication/machine/context";
import type { AuthEvent } from "~/authentication/machine/events";
import type { Snapshot, StartEvent } from "~/authentication/machine/interpreter";
import type { AuthState, MfaType } from "~/authentication/machine/vocabulary";
import type { LoginNavigation } from "~/authentication/navigation/useLoginNavigation";
import { APM } from "../core/APM";

type State = Snapshot<AuthState, AuthContext, AuthEvent>;
type EventOf<Type extends AuthEvent["type"]> = Extract<AuthEvent, { type: Type }>;

const enrollWith = (navigation: LoginNavigation, mfaType: MfaType | undefined) =>
  mfaType === "totp" ? navigation.navToTotpSetup() : navigation.navToMfaPhoneInput();

/** The screen that each event of the sign-in machine leads to. Events that aren't listed leave the screens alone. */
const screens: {
  [Type in AuthEvent["type"]]?: (navigation: LoginNavigation, state: State, event: EventOf<Type>) => void;
} = {
  LOGGED_OUT: (navigation) => navigation.resetToLogin(),
  CREDS_TYPE_RETURNED(navigation, _, { credsType }) {
    if (credsType === "NONE") navigation.resetToLogin();
  },
  APP_RELAUNCHED(navigation, { value }) {
    if (value !== "loadingApp") navigation.resetToLogin();
  },

  // Unlocking a stored session
  STORED_USERNAME_RETURNED(navigation, { context }) {
    const { isReAuth, credsType, dontLaunchSecondaryAuth, username } = context;
    if (isReAuth) return; // the renewal has opened its screen already
    if (credsType === "PIN" && !dontLaunchSecondaryAuth)
      navigation.navToPinRequest({ disableHardwareBackButton: true });
    else if (["PIN", "FACE", "FINGERPRINT"].includes(credsType)) navigation.navToLogin({ username, credsType });
  },
  RENEW_AUTH_REQUESTED(navigation, { value, context: { credsType, username } }) {
    if (value !== "needsSecondaryAuth") return; // there is nothing yet that could unlock the session
    if (credsType === "PIN") navigation.navToPinRequest({ disableHardwareBackButton: true });
    else navigation.navToLogin({ credsType, username });
  },
  RENEW_AUTH_SUCCESSFUL: (navigation) => navigation.unlock(),

  // Passwords
  FORGOT_PASSWORD_SCREEN_REQUESTED: (navigation, _, { email }) =>
    navigation.navToForgotPassword({ initialEmail: email }),
  FAILED_LOGIN_THRICE: (navigation, _, { email }) => navigation.navToForgotPassword({ initialEmail: email }),
  SET_PASSWORD_SCREEN_REQUESTED: (navigation, _, { token }) => navigation.navToSetPassword({ token }),
  COMPROMISED_PASSWORD_DIALOG_REQUESTED: (navigation, _, { url, required }) =>
    navigation.navToCompromisedPassword({ resetUrl: url, required }),

  // Second factor
  MFA_SETUP_REQUESTED(navigation, { context: { availableMfaTypes, mfaType } }) {
    if (availableMfaTypes.length > 1) navigation.navToChooseMfaType({ mfaTypes: availableMfaTypes });
    else enrollWith(navigation, mfaType);
  },
  MFA_TYPE_CHOSEN: (navigation, { context }) => enrollWith(navigation, context.mfaType),
  MFA_CONFIRMATION_REQUESTED(navigation, { value, context }, { phoneNumber = "" }) {
    const isEnrolling = value === "needsMfaSetupConfirmation";
    if (context.mfaType === "sms") navigation.navToSmsCodeInput({ phoneNumber, isEnrolling });
    else navigation.navToTotpCodeInput({ isEnrolling });
  },
  THREE_FACTOR_REQUESTED: (navigation) => navigation.navToAwaiting3faConfirmation(),
  SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: (navigation) => navigation.navToAwaiting3faConfirmation(),

  // What will unlock the session
  AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED: (navigation, { context: { credsType } }, { authTypes }) =>
    navigation.navToChooseAuth({
      methods: authTypes,
      selectedAuthMethod: credsType === "NONE" ? undefined : credsType,
      allowBackNavigation: credsType !== "NONE",
    }),
  SECONDARY_AUTH_CHOSEN(navigation, { context: { credsType, newCredsType } }) {
    if (credsType !== "PIN") return;
    if (newCredsType === "NONE") navigation.navToPinSet();
    else navigation.navToPinRequest({ dontShowForgotPIN: true });
  },
  SECONDARY_AUTH_SUCCEEDED(navigation, { context: { newCredsType } }) {
    if (newCredsType === "PIN") navigation.navToPinSet();
  },
  PIN_SUCCEEDED(navigation, { value }) {
    if (value === "setupNewSecondaryAuthInProgress") navigation.goBack();
  },
};

/** Shows the screen that an event of the sign-in machine asks for. One that the machine ignored asks for nothing. */
export function followSignIn(navigation: LoginNavigation, state: State, event: AuthEvent | StartEvent) {
  record(state.value, event.type);
  if (!state.taken || event.type === "machine/start") return;
  const show = screens[event.type] as ((...parameters: [LoginNavigation, State, AuthEvent]) => void) | undefined;
  show?.(navigation, state, event);
}

function record(state: AuthState, eventType: string) {
  const text = `Event "${eventType}" occurred causing transition into "${state}" state.`;
  const monitor = APM.forFeature("login");
  monitor.recordBreadcrumb(text, { type: "state machine" });
  monitor.trackAction(`STATE MACHINE (${dayjs().format("h:m:ss.SSS")}): ${text}`);
}
