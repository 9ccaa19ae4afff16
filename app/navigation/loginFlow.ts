/*
 * Turns the events of the sign-in machine into navigation. `followSignIn` receives the state and
 * the event of a transition, records both, and looks up the event's handler in `screens`. The
 * handlers read the machine's context without changing it, and either open a screen or let
 * `loginNavigation` reset, unlock or go back. Nothing is remembered here between events.
 */
import type { AuthContext } from "~/authentication/machine/context";
import type { AuthEvent } from "~/authentication/machine/events";
import type { Snapshot, StartEvent } from "~/authentication/machine/interpreter";
import type { AuthState, MfaType } from "~/authentication/machine/vocabulary";
import { loginNavigation } from "~/authentication/navigation/loginNavigation";
import { APM } from "../core/APM";
import { clockTime } from "../core/formatting/clockTime";
import { openScreen } from "../core/navigation/openScreen";

type State = Snapshot<AuthState, AuthContext, AuthEvent>;
/**
 * Narrows the union to one event, so that a handler sees the fields of its own event.
 */
type EventOf<Type extends AuthEvent["type"]> = Extract<AuthEvent, { type: Type }>;

/**
 * Everything but "totp" leads to the phone number, also when no type is set.
 */
const enrollWith = (mfaType: MfaType | undefined) =>
  mfaType === "totp" ? openScreen("totpSetup") : openScreen("mfaPhoneInput");

/** The screen that each event of the sign-in machine leads to. Events that aren't listed leave the screens alone. */
const screens: {
  /**
   * A key that is no event of the machine fails to compile, while an event may be left out.
   */
  [Type in AuthEvent["type"]]?: (state: State, event: EventOf<Type>) => void;
} = {
  LOGGED_OUT: () => loginNavigation.resetToLogin(),
  CREDS_TYPE_RETURNED(_, { credsType }) {
    // Other types open nothing here; a stored session gets its screen from the event with the
    // username.
    if (credsType === "NONE") loginNavigation.resetToLogin();
  },
  APP_RELAUNCHED({ value }) {
    // While the machine is loading the app, the splash has to stay, and a reset would put the
    // login in its place.
    if (value !== "loadingApp") loginNavigation.resetToLogin();
  },

  // Unlocking a stored session
  STORED_USERNAME_RETURNED({ context }) {
    const { isReAuth, credsType, dontLaunchSecondaryAuth, username } = context;
    if (isReAuth) return; // the renewal has opened its screen already
    // A PIN that isn't to be launched at once falls through to the next line and opens "login"
    // with `credsType` "PIN". A type outside that list, such as "NONE", opens nothing.
    if (credsType === "PIN" && !dontLaunchSecondaryAuth) openScreen("pinRequest", { disableHardwareBackButton: true });
    else if (["PIN", "FACE", "FINGERPRINT"].includes(credsType)) openScreen("login", { username, credsType });
  },
  RENEW_AUTH_REQUESTED({ value, context: { credsType, username } }) {
    if (value !== "needsSecondaryAuth") return; // there is nothing yet that could unlock the session
    // The parameter is what marks this route as the lock for `lockOnTop`. Without it, screens that
    // open later would lie above the PIN. The login below counts as the lock by a `credsType`
    // other than "NONE".
    if (credsType === "PIN") openScreen("pinRequest", { disableHardwareBackButton: true });
    else openScreen("login", { credsType, username });
  },
  RENEW_AUTH_SUCCESSFUL: () => loginNavigation.unlock(),

  // Passwords
  FORGOT_PASSWORD_SCREEN_REQUESTED: (_, { email }) => openScreen("forgotPassword", { initialEmail: email }),
  FAILED_LOGIN_THRICE: (_, { email }) => openScreen("forgotPassword", { initialEmail: email }),
  SET_PASSWORD_SCREEN_REQUESTED: () => openScreen("setPassword"),
  COMPROMISED_PASSWORD_DIALOG_REQUESTED: (_, { url, required }) =>
    openScreen("compromisedPassword", { resetUrl: url, required }),

  // Second factor
  MFA_SETUP_REQUESTED({ context: { availableMfaTypes, mfaType } }) {
    // Two types, say "sms" and "totp", are offered as a choice. With a single one there is nothing
    // to choose, and the type in the context decides.
    if (availableMfaTypes.length > 1) openScreen("chooseMfaType", { mfaTypes: availableMfaTypes });
    else enrollWith(mfaType);
  },
  MFA_TYPE_CHOSEN: ({ context }) => enrollWith(context.mfaType),
  MFA_CONFIRMATION_REQUESTED({ value, context }, { phoneNumber = "" }) {
    // Codes by SMS have a screen of their own for enrolling and another for signing in; "totp"
    // uses one screen for both and tells them apart by this parameter.
    const isEnrolling = value === "needsMfaSetupConfirmation";
    if (context.mfaType === "sms") {
      openScreen(isEnrolling ? "smsCodeInput" : "smsCodeInputModal", { phoneNumber, isEnrolling });
    } else openScreen("totpCodeInput", { isEnrolling });
  },
  THREE_FACTOR_REQUESTED: () => openScreen("awaiting3faConfirmation"),
  SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: () => openScreen("awaiting3faConfirmation"),

  // What will unlock the session
  AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED: ({ context: { credsType } }, { authTypes }) =>
    openScreen("chooseAuth", {
      methods: authTypes,
      selectedAuthMethod: credsType === "NONE" ? undefined : credsType,
      allowBackNavigation: credsType !== "NONE",
    }),
  // Acts only where `credsType` is "PIN". If `newCredsType` is "NONE", the PIN is set straight
  // away; if it is "FACE", for example, the PIN is requested first. That request lacks the
  // parameter of the lock, so it isn't held on top.
  SECONDARY_AUTH_CHOSEN({ context: { credsType, newCredsType } }) {
    if (credsType !== "PIN") return;
    if (newCredsType === "NONE") openScreen("pinSet");
    else openScreen("pinRequest", { dontShowForgotPIN: true });
  },
  SECONDARY_AUTH_SUCCEEDED({ context: { newCredsType } }) {
    if (newCredsType === "PIN") openScreen("pinSet");
  },
  // Goes back only while a new way to unlock is being set up. In other states a correct PIN moves
  // no screen from here.
  PIN_SUCCEEDED({ value }) {
    if (value === "setupNewSecondaryAuthInProgress") loginNavigation.goBack();
  },
};

/** Shows the screen that an event of the sign-in machine asks for. One that the machine ignored asks for nothing. */
export function followSignIn(state: State, event: AuthEvent | StartEvent) {
  // Comes before the check below, so that ignored events are recorded too.
  record(state.value, event.type);
  if (!state.taken || event.type === "machine/start") return;
  // The lookup by a type known only at run time loses the tie between handler and event, hence the
  // cast. It holds because the key is the event's own type.
  const show = screens[event.type] as ((...parameters: [State, AuthEvent]) => void) | undefined;
  show?.(state, event);
}

/**
 * The text names just the event's type and the state. Keep it so: the events also carry emails and
 * phone numbers.
 */
function record(state: AuthState, eventType: string) {
  const text = `Event "${eventType}" occurred causing transition into "${state}" state.`;
  const monitor = APM.forFeature("login");
  monitor.recordBreadcrumb(text, { type: "state machine" });
  monitor.trackAction(`STATE MACHINE (${clockTime()}): ${text}`);
}
