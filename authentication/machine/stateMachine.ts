/*
 * Lays out the sign-in flow as plain data: states name their services and context updates by
 * string, and guards only read the context. From `startup` the path runs through the link check to
 * `loggedOut` or `needsSecondaryAuth`. A new login passes a second factor where one is asked for,
 * then the choice and storing of an unlock method, then `loadingApp`. A stored session is unlocked
 * and renewed, and `isReAuth` decides whether the app is loaded again. Shared event tables are
 * spread first in a state's `on`, so an entry of the same name written below replaces the shared
 * one.
 */
import { type AuthContext, initialContext } from "./context";
import type { AuthEvent } from "./events";
import type { Statechart, Transition } from "./interpreter";
import type { AuthState, AuthStateActions, AuthStateServices } from "./vocabulary";

/**
 * Must compare with the same value that `locked` assigns to `idToken`, because that is how a lock
 * makes this guard false. On a password screen opened over the lock it is already false, so
 * `RENEW_AUTH_REQUESTED` does not match there, and `backToSession` passes over `loadingApp`.
 */
const signedIn = (context: AuthContext) => context.idToken !== "";
/**
 * Either half is enough: with `credsType` "FACE" the result is true whatever `refreshToken` holds.
 * It says nothing about the id token, so `backToSession` asks `signedIn` first; in the other order
 * a signed-in person with a stored credential would be sent to the lock instead of back to the
 * app.
 */
const canResume = (context: AuthContext) => context.refreshToken !== "" || context.credsType !== "NONE";
/**
 * Asked when a password link is found during `checkForDynamicLinks`. If true, the machine goes to
 * `loggedOut` and `assignPasswordToken` is not run on that path, so the token of the link is not
 * taken over.
 */
const jailBroken = (context: AuthContext) => context.jailBroken;
/**
 * With a PIN, `SECONDARY_AUTH_SUCCEEDED` is only half of the unlocking: the tokens are assigned,
 * the state stays, and `PIN_SUCCEEDED` moves it on. With "FACE" the same event leads straight to
 * the next state. The guard reads the stored type; while the type is being changed, the chosen one
 * waits in `newCredsType`, so confirming the old method still follows the old type.
 */
const usesPin = (context: AuthContext) => context.credsType === "PIN";
/**
 * The exact opposite of `usesPin`, so one of the two is true at any time. It also holds for
 * "CREDENTIALS" and "NONE", not just for a face or a fingerprint, and a type added later falls on
 * this side too. In `setupSecondaryAuth` it skips the wait for `PIN_SUCCEEDED`; in
 * `needsOldSecondaryAuthConfirmed` it makes going back end at `loggedIn`.
 */
const usesBiometrics = (context: AuthContext) => context.credsType !== "PIN";
/**
 * Decides where going back from the MFA setup leads. With two types the person returns to the
 * choice. With one, `chooseMfaType` would forward to `needsMfaSetup` at once and going back would
 * have no effect, so the way out is `logoutInProgress`. An empty list ends there as well.
 */
const severalMfaTypes = (context: AuthContext) => context.availableMfaTypes.length > 1;

/** The way out of the password screens: back to whatever the session still holds. */
const backToSession = (...update: AuthStateActions[]): Transition<AuthState, AuthContext, AuthStateActions>[] => [
  { when: signedIn, to: "loadingApp", update },
  { when: canResume, to: "needsSecondaryAuth", update },
  { to: "loggedOut", update },
];

/** A link may have been meant for another device: the session that is stored on this one outlives it. */
const leaveDeviceVerification: Transition<AuthState, AuthContext, AuthStateActions>[] = [
  { when: (context) => context.credsType !== "NONE", to: "needsSecondaryAuth" },
  { to: "logoutInProgress" },
];

/**
 * The type of a single state's event table, used with `satisfies` to check the shared tables below
 * for event names, targets and updates. An annotation would check them too, but it would also
 * replace their own keys by those of this type. `setupNewSecondaryAuthInProgress` needs the own
 * keys: it builds `postpones` from `keyof typeof whileSignedIn`, which must stay the eight events
 * listed there.
 */
type Events = Statechart<
  AuthState,
  AuthContext,
  AuthEvent,
  AuthStateServices,
  AuthStateActions
>["states"][AuthState]["on"];

/** Without the id token nothing but the PIN, the face or the fingerprint leads back into the app. */
const locked = { idToken: "", newCredsType: "NONE" } as const;
/**
 * `isReAuth` makes `needsTokenRenewed` end in `loggedIn` instead of `loadingApp`, so what was
 * loaded before the lock is kept. A `COMPANY_SWITCHED` or `APP_RELAUNCHED` that comes behind the
 * lock sets the flag to false again, and the app is then loaded anew. Through `locked` a half-made
 * choice of a new unlock method is dropped as well. `dontLaunchSecondaryAuth` is not touched here,
 * unlike in `lock`.
 */
const renewal = { to: "needsSecondaryAuth", set: { ...locked, isReAuth: true } } as const;
/**
 * Goes through `startup` and not straight to the lock, so the creds type is read and the device
 * checked again. With a stored "PIN" the path is `startup`, `checkForDynamicLinks`, then
 * `needsSecondaryAuth` on `NO_AUTH_LINKS_FOUND`. `dontLaunchSecondaryAuth` has to be set here,
 * before that path begins, as none of the transitions on it writes the flag. In
 * `needsSecondaryAuth`, `PROMPT_FOR_SECONDARY_AUTH_REQUESTED` and `APP_RELAUNCHED` turn it back to
 * false.
 */
const lock = { to: "startup", set: { ...locked, dontLaunchSecondaryAuth: true } } as const;

/** What may come to a signed-in person at any moment. It ends what they were changing. */
const whileSignedIn = {
  LOG_OUT: { to: "logoutInProgress" },
  LOCK_REQUESTED: lock,
  RENEW_AUTH_REQUESTED: renewal,
  SET_PASSWORD_SCREEN_REQUESTED: { to: "passwordTokenValidation", update: ["assignPasswordToken"] },
  SECONDARY_AUTH_CHANGE_REQUESTED: { to: "chooseNewSecondaryAuthType" },
  UPDATE_USERNAME_REQUESTED: { to: "updateUsernameInProgress", update: ["assignUsername"] },
  COMPANY_SWITCHED: { to: "loadingApp" },
  APP_RELAUNCHED: { to: "loadingApp", update: ["assignTokens"] },
} satisfies Events;

/** What was loaded belongs to the company that was left: the unlocked app is loaded anew. */
const switchedBehindTheLock = { COMPANY_SWITCHED: { set: { isReAuth: false } } } satisfies Events;

/** The password screens may lie over the open app, which is locked under them, and over its lock. */
const onPasswordScreens = {
  ...switchedBehindTheLock,
  RENEW_AUTH_REQUESTED: { when: signedIn, to: "needsSecondaryAuth", update: ["cleanupSetPassword"], set: locked },
} satisfies Events;

/** Until something can unlock it, nobody but whoever has just logged in may go on with a session. */
const beforeAnyLock = { RENEW_AUTH_REQUESTED: { to: "logoutInProgress" } } satisfies Events;

/** The whole sign-in life of the app. An event that a state doesn't list changes nothing. */
export const stateMachine: Statechart<AuthState, AuthContext, AuthEvent, AuthStateServices, AuthStateActions> = {
  id: "AuthStateMachine",
  initial: "startup",
  context: initialContext,
  states: {
    startup: {
      services: ["getCredsType", "checkDeviceIsSecure"],
      on: {
        CREDS_TYPE_RETURNED: { to: "checkForDynamicLinks", update: ["assignCredsType"] },
        ERROR: { to: "logoutInProgress" },
        UNSECURE_DEVICE: { to: "logoutInProgress", update: ["assignDeviceNotSecure"] },
      },
    },

    /** The navigation shell looks for a link that opened the app, and answers. */
    checkForDynamicLinks: {
      on: {
        NO_AUTH_LINKS_FOUND: [
          { when: (context) => context.credsType !== "NONE", to: "needsSecondaryAuth" },
          { to: "loggedOut" },
        ],
        SET_PASSWORD_SCREEN_REQUESTED: [
          { when: jailBroken, to: "loggedOut" },
          { to: "passwordTokenValidation", update: ["assignPasswordToken"] },
        ],
        SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: { to: "threeFactorConfirmationInProgress" },
      },
    },

    loggedOut: {
      services: ["runTmxProfiler"],
      on: {
        LOGIN: { to: "loginInProgress", update: ["assignUsername"] },
        TMX_PROFILE_STARTED: { update: ["setTmxSessionId"] },
        FORGOT_PASSWORD_SCREEN_REQUESTED: { to: "forgotPassword" },
        FAILED_LOGIN_THRICE: { to: "forgotPassword" },
        SET_PASSWORD_SCREEN_REQUESTED: { to: "passwordTokenValidation", update: ["assignPasswordToken"] },
        SKIP_PASSWORD_RESET: { to: "loginAfterPasswordSetInProgress" },
        SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: { to: "threeFactorConfirmationInProgress" },
      },
    },

    // A password is set or reset through an e-mailed link.

    passwordTokenValidation: {
      services: ["verifyPasswordToken"],
      on: {
        ...onPasswordScreens,
        PASSWORD_TOKEN_VALID: { to: "setPassword", update: ["assignPasswordToken"] },
        PASSWORD_TOKEN_INVALID: { to: "requestResetPasswordPrompt" },
        ERROR: backToSession("assignError"),
        BACK_NAVIGATION: backToSession("cleanupSetPassword"),
      },
    },
    requestResetPasswordPrompt: {
      onExit: "cleanupSetPassword",
      on: {
        ...onPasswordScreens,
        FORGOT_PASSWORD_SCREEN_REQUESTED: { to: "forgotPassword" },
        DISMISS_CURRENT_SCREEN: backToSession(),
      },
    },
    setPassword: {
      on: {
        ...onPasswordScreens,
        SET_PASSWORD_REQUESTED: { to: "setPasswordInProgress" },
        BACK_NAVIGATION: backToSession("cleanupSetPassword"),
      },
    },
    setPasswordInProgress: {
      services: ["resetPassword"],
      on: {
        ...onPasswordScreens,
        PROMPT_LOGIN_AFTER_PASSWORD_SET: { to: "loginAfterPasswordSet" },
        PASSWORD_TOKEN_INVALID: { to: "requestResetPasswordPrompt" },
        MFA_SETUP_REQUESTED: { to: "chooseMfaType", update: ["assignMfaType", "cleanupSetPassword"] },
        MFA_CONFIRMATION_REQUESTED: { to: "needsMfaConfirmation", update: ["assignMfaType", "cleanupSetPassword"] },
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens", "cleanupSetPassword"] },
        ERROR: { to: "setPassword", update: ["assignError"] },
        LOG_OUT: { to: "logoutInProgress", update: ["cleanupSetPassword"] },
        BACK_NAVIGATION: backToSession("cleanupSetPassword"),
      },
    },
    loginAfterPasswordSet: {
      onExit: "cleanupSetPassword",
      on: {
        ...onPasswordScreens,
        LOGIN_AFTER_PASSWORD_SET: {
          to: "loginAfterPasswordSetInProgress",
          update: ["clearAuthContext"],
          set: { username: "" }, // the former account's
        },
        BACK_NAVIGATION: backToSession(),
      },
    },
    loginAfterPasswordSetInProgress: {
      services: ["loginFromCache"],
      on: {
        ...onPasswordScreens,
        MFA_SETUP_REQUESTED: { to: "chooseMfaType", update: ["assignMfaType"] },
        MFA_CONFIRMATION_REQUESTED: { to: "needsMfaConfirmation", update: ["assignMfaType"] },
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens"] },
        ERROR: [
          {
            // This state is reached from `loginAfterPasswordSet` and, by `SKIP_PASSWORD_RESET`,
            // from `loggedOut`, so a failed login needs two ways back. The guard joins both tests
            // of `backToSession`, since `canResume` alone ignores the id token. With `credsType`
            // "PIN" the person returns to `loginAfterPasswordSet`, from where going back still
            // reaches the stored session. With "NONE" and neither token there is nothing to return
            // to, and the login form takes over. Both ways keep the error.
            when: (context) => signedIn(context) || canResume(context),
            to: "loginAfterPasswordSet",
            update: ["assignError"],
          },
          { to: "loggedOut", update: ["assignError"] },
        ],
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: backToSession(),
      },
    },
    forgotPassword: {
      on: {
        ...onPasswordScreens,
        RESET_PASSWORD_EMAIL_REQUESTED: { to: "forgotPasswordInProgress", update: ["assignUsername"] },
        BACK_NAVIGATION: backToSession(),
      },
    },
    forgotPasswordInProgress: {
      services: ["requestResetPasswordEmail"],
      on: {
        ...onPasswordScreens,
        RESET_PASSWORD_EMAIL_SENT_SUCCESSFULLY: backToSession(),
        BACK_NAVIGATION: backToSession(),
        ERROR: { to: "forgotPassword", update: ["assignError"] },
      },
    },

    // Login: e-mail and password, then perhaps a second factor, then perhaps the link that verifies the device.

    loginInProgress: {
      services: ["login"],
      on: {
        MFA_SETUP_REQUESTED: { to: "chooseMfaType", update: ["assignMfaType"] },
        MFA_CONFIRMATION_REQUESTED: { to: "needsMfaConfirmation", update: ["assignMfaType"] },
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens"] },
        ERROR: { to: "loggedOut", update: ["assignError"] },
        LOG_OUT: { to: "logoutInProgress" },
        COMPROMISED_PASSWORD_DIALOG_REQUESTED: { to: "loggedOut" },
      },
    },
    chooseMfaType: {
      always: {
        // With exactly one type there is nothing to choose, so the state is left at once. Given
        // ["totp"], the machine runs on through `needsMfaSetup` into `mfaSetupInProgress` without
        // any input; given ["sms"], it stops in `needsMfaSetup` until `ENROLL_MFA_SMS_REQUESTED`.
        // An empty list must not match, because the update below takes the first entry; such a
        // list stays here, as do two or more types.
        when: (context) => context.availableMfaTypes.length === 1,
        to: "needsMfaSetup",
        // Does what `assignMfaType` does when the person chooses. It has to happen on this
        // transition, because the `always` guard of `needsMfaSetup` reads `mfaType` next;
        // otherwise a type left from before would decide whether enrolling starts by itself. Entry
        // 0 exists, as the guard has just found a length of 1.
        set: (context) => ({ mfaType: context.availableMfaTypes[0] }),
      },
      on: {
        MFA_TYPE_CHOSEN: { to: "needsMfaSetup", update: ["assignMfaType"] },
        BACK_NAVIGATION: { to: "logoutInProgress" },
      },
    },
    needsMfaSetup: {
      always: {
        // An authenticator app needs no input before enrolling, while "sms" waits here for
        // `ENROLL_MFA_SMS_REQUESTED`. The state therefore can't be rested in with "totp": going
        // back from `needsMfaSetupConfirmation` passes through it and starts `enrollAuthenticator`
        // again, which is why the key is updated on the way. For the same reason an `ERROR` in
        // `mfaSetupInProgress` returns here only for "sms"; with "totp" it would enrol again at
        // once, and a lasting failure would go round without end.
        when: (context) => context.mfaType === "totp",
        to: "mfaSetupInProgress",
        update: ["assignTotpKey"], // the former key is of no use any more
      },
      on: {
        ENROLL_MFA_SMS_REQUESTED: { to: "mfaSetupInProgress" },
        BACK_NAVIGATION: [{ when: severalMfaTypes, to: "chooseMfaType" }, { to: "logoutInProgress" }],
      },
    },
    mfaSetupInProgress: {
      services: ["enrollAuthenticator"],
      on: {
        TOTP_KEY_RETURNED: { update: ["assignTotpKey"] },
        MFA_CONFIRMATION_REQUESTED: { to: "needsMfaSetupConfirmation" },
        ERROR: [{ when: (context) => context.mfaType === "sms", to: "needsMfaSetup" }, {}],
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: [{ when: severalMfaTypes, to: "chooseMfaType" }, { to: "logoutInProgress" }],
      },
    },
    needsMfaSetupConfirmation: {
      on: {
        RESEND_MFA_CHALLENGE_REQUESTED: { to: "resendMfaSetupInProgress" },
        SEND_MFA_CHALLENGE_CONFIRMATION: { to: "mfaSetupConfirmationInProgress" },
        BACK_NAVIGATION: { to: "needsMfaSetup" },
      },
    },
    resendMfaSetupInProgress: {
      services: ["challengeAuthenticator"],
      on: {
        CHALLENGE_SENT_SUCCESSFULLY: { to: "needsMfaSetupConfirmation" },
        ERROR: { to: "needsMfaSetupConfirmation" },
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: { to: "logoutInProgress" },
      },
    },
    mfaSetupConfirmationInProgress: {
      services: ["confirmMfaChallenge"],
      on: {
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens"] },
        THREE_FACTOR_REQUESTED: { to: "awaiting3faConfirmation" },
        ERROR: { to: "needsMfaSetupConfirmation" },
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: { to: "needsMfaSetup" },
      },
    },
    needsMfaConfirmation: {
      on: {
        RESEND_MFA_CHALLENGE_REQUESTED: { to: "resendMfaCodeInProgress" },
        SEND_MFA_CHALLENGE_CONFIRMATION: { to: "mfaConfirmationInProgress" },
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: { to: "logoutInProgress" },
      },
    },
    resendMfaCodeInProgress: {
      services: ["challengeAuthenticator"],
      on: {
        CHALLENGE_SENT_SUCCESSFULLY: { to: "needsMfaConfirmation" },
        ERROR: { to: "needsMfaConfirmation" },
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: { to: "logoutInProgress" },
      },
    },
    mfaConfirmationInProgress: {
      services: ["confirmMfaChallenge"],
      on: {
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens"] },
        THREE_FACTOR_REQUESTED: { to: "awaiting3faConfirmation" },
        ERROR: { to: "needsMfaConfirmation" },
        LOG_OUT: { to: "logoutInProgress" },
        BACK_NAVIGATION: { to: "logoutInProgress" }, // the login form lies behind
      },
    },
    awaiting3faConfirmation: {
      on: {
        SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: { to: "threeFactorConfirmationInProgress" },
        BACK_NAVIGATION: leaveDeviceVerification,
      },
    },
    threeFactorConfirmationInProgress: {
      services: ["confirmThreeFactorChallenge"],
      on: {
        LOGIN_SUCCESSFUL: { to: "chooseSecondaryAuth", update: ["assignTokens"] },
        LOG_OUT: leaveDeviceVerification,
        BACK_NAVIGATION: leaveDeviceVerification,
        ERROR: { to: "awaiting3faConfirmation" },
      },
    },

    // The PIN, face or fingerprint that will unlock the stored session from now on.

    chooseSecondaryAuth: {
      services: ["getAvailableSecondaryAuthMethods"],
      on: {
        ...beforeAnyLock,
        AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED: {},
        SECONDARY_AUTH_CHOSEN: { to: "setupSecondaryAuth", update: ["assignCredsType"] },
        BACK_NAVIGATION: { to: "logoutInProgress" },
      },
    },
    setupSecondaryAuth: {
      always: { when: usesBiometrics, to: "setupSecondaryAuthInProgress" },
      on: {
        ...beforeAnyLock,
        PIN_SUCCEEDED: { to: "setupSecondaryAuthInProgress", update: ["assignTokens"] },
        ERROR: { to: "chooseSecondaryAuth", update: ["clearContextCredsType"] },
        BACK_NAVIGATION: { to: "chooseSecondaryAuth", update: ["clearContextCredsType"] },
      },
    },
    setupSecondaryAuthInProgress: {
      services: ["storeRefreshTokenWithCredsType"],
      postpones: ["RENEW_AUTH_REQUESTED"],
      on: {
        SECONDARY_AUTH_SETUP_COMPLETED: { to: "loadingApp" },
        ERROR: { to: "chooseSecondaryAuth", update: ["clearContextCredsType"] },
        BACK_NAVIGATION: [{ when: usesPin, to: "chooseSecondaryAuth" }, { to: "logoutInProgress" }],
      },
    },

    // A stored session is unlocked and renewed.

    needsSecondaryAuth: {
      services: ["getUsername", "getRefreshToken"],
      on: {
        ...switchedBehindTheLock,
        STORED_USERNAME_RETURNED: { update: ["assignUsername"] },
        PROMPT_FOR_SECONDARY_AUTH_REQUESTED: { to: "needsSecondaryAuth", set: { dontLaunchSecondaryAuth: false } },
        APP_RELAUNCHED: { to: "needsSecondaryAuth", set: { dontLaunchSecondaryAuth: false, isReAuth: false } },
        SECONDARY_AUTH_SUCCEEDED: [
          { when: usesPin, update: ["assignTokens"] }, // still encrypted: the PIN screen opens it
          { to: "needsTokenRenewed", update: ["assignTokens"] },
        ],
        PIN_SUCCEEDED: { to: "needsTokenRenewed", update: ["assignTokens"] },
        LOGIN: { to: "loginInProgress", update: ["clearAuthContext", "clearContextCredsType", "assignUsername"] },
        SET_PASSWORD_SCREEN_REQUESTED: { to: "passwordTokenValidation", update: ["assignPasswordToken"] },
        LOG_OUT: { to: "logoutInProgress" },
        ERROR: { update: ["assignError"] },
        RETRY: { to: "needsSecondaryAuth" },
      },
    },
    needsTokenRenewed: {
      services: ["renewAuth"],
      on: {
        ...switchedBehindTheLock,
        RENEW_AUTH_SUCCESSFUL: [
          { when: (context) => context.isReAuth, to: "loggedIn", update: ["assignTokens"] },
          { to: "loadingApp", update: ["assignTokens"] },
        ],
        ERROR: {
          to: "needsSecondaryAuth",
          // The flag is written either way, so an earlier value doesn't survive a failed renewal:
          // "FACE" gives true, "PIN" gives false. Without a PIN, `SECONDARY_AUTH_SUCCEEDED` leads
          // directly into the renewal, so a prompt that came up by itself after each failure could
          // repeat prompt, renewal and failure. With a PIN the round waits for `PIN_SUCCEEDED`.
          set: (context) => ({ dontLaunchSecondaryAuth: usesBiometrics(context) }),
        },
        LOG_OUT: { to: "logoutInProgress" },
      },
    },

    loadingApp: {
      on: {
        APP_LOADED: { to: "loggedIn" },
        COMPANY_SWITCHED: { to: "loadingApp" }, // what is on its way belongs to the company that was left
        ERROR: { to: "loggedIn" },
        RENEW_AUTH_REQUESTED: renewal,
        LOG_OUT: { to: "logoutInProgress" },
        LOCK_REQUESTED: lock,
      },
    },
    loggedIn: {
      onEntry: "clearAuthContext",
      on: whileSignedIn,
    },

    // A signed-in person changes what unlocks the session.

    chooseNewSecondaryAuthType: {
      services: ["getCredsType", "getAvailableSecondaryAuthMethods"],
      on: {
        ...whileSignedIn,
        AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED: {},
        CREDS_TYPE_RETURNED: { update: ["assignCredsType"] },
        SECONDARY_AUTH_CHOSEN: { to: "needsOldSecondaryAuthConfirmed", update: ["assignNewCredsType"] },
        BACK_NAVIGATION: { to: "loggedIn" },
      },
    },
    needsOldSecondaryAuthConfirmed: {
      services: ["getRefreshToken"],
      on: {
        ...whileSignedIn,
        SECONDARY_AUTH_SUCCEEDED: [
          { when: usesPin, update: ["assignTokens"] },
          { to: "setupNewSecondaryAuth", update: ["assignTokens"] },
        ],
        DISMISS_CURRENT_SCREEN: {},
        PIN_SUCCEEDED: { to: "setupNewSecondaryAuth", update: ["assignTokens"] },
        ERROR: { to: "chooseNewSecondaryAuthType" },
        LOGIN: { to: "loginInProgress", update: ["clearAuthContext", "clearContextCredsType", "assignUsername"] },
        BACK_NAVIGATION: [{ when: usesBiometrics, to: "loggedIn" }, { to: "chooseNewSecondaryAuthType" }],
      },
    },
    setupNewSecondaryAuth: {
      always: { when: (context) => context.newCredsType !== "PIN", to: "setupNewSecondaryAuthInProgress" },
      on: {
        ...whileSignedIn,
        PIN_SUCCEEDED: { to: "setupNewSecondaryAuthInProgress", update: ["assignTokens"] },
        BACK_NAVIGATION: { to: "chooseNewSecondaryAuthType" },
      },
    },
    /** The screens close while the record is written: their `BACK_NAVIGATION` must not stop that half-way. */
    setupNewSecondaryAuthInProgress: {
      services: ["storeRefreshTokenWithCredsType"],
      postpones: Object.keys(whileSignedIn) as (keyof typeof whileSignedIn)[],
      on: {
        SECONDARY_AUTH_SETUP_COMPLETED: {
          to: "loggedIn",
          // The new type counts only once the record is stored. Going from "PIN" to "FACE",
          // `credsType` stays "PIN" through the confirmation and the writing, and an `ERROR`
          // leaves it so. The value is read when the event arrives, which is why `postpones`
          // matters: `LOCK_REQUESTED` and `RENEW_AUTH_REQUESTED` reset `newCredsType` to "NONE",
          // and handled during the writing they would take away the choice that is copied here.
          set: (context) => ({ credsType: context.newCredsType }),
        },
        ERROR: { to: "chooseNewSecondaryAuthType" },
      },
    },
    updateUsernameInProgress: {
      services: ["storeUsername"],
      on: {
        ...whileSignedIn,
        USERNAME_STORED_SUCCESSFULLY: { to: "loggedIn" },
        ERROR: { to: "loggedIn" },
      },
    },

    logoutInProgress: {
      services: ["logOut"],
      on: {
        LOGGED_OUT: { to: "loggedOut", update: ["assignTokens", "assignUsername", "clearAuthContext"] },
      },
    },
  },
};
