/*
 * Holds the names that the sign-in machine is built from: its states, events, services and context
 * updates, with the kinds of stored credential, second factor and link token. Each list is
 * declared twice under one name, as an object for running code and as a union type derived from
 * it, so the two can't drift apart. The statechart takes these unions as type parameters, so a
 * name has to be added here before a state can use it.
 */
import { members } from "~/app/core/members";

/** What protects the renewal credential that is stored on the phone. */
export const CredsStorageType = {
  PIN: "PIN",
  CREDS: "CREDENTIALS",
  NONE: "NONE",
  FINGERPRINT: "FINGERPRINT",
  FACE: "FACE",
} as const;
/**
 * The union is made of the values and not of the keys, which matters for one member: the key
 * `CREDS` stands for "CREDENTIALS", so a comparison with "CREDS" does not compile.
 */
export type CredsStorageType = (typeof CredsStorageType)[keyof typeof CredsStorageType];

/** The kind of second factor. */
export const MfaType = { SMS: "sms", TOTP: "totp" } as const;
/**
 * Again the values, here in lower case: the guards of the machine compare `mfaType` with "sms" and
 * "totp", not with the keys.
 */
export type MfaType = (typeof MfaType)[keyof typeof MfaType];

/** The kind of token that an e-mailed link carries. */
export const TokenType = members("SetPassword", "ResetPassword", "ThreeFactor");
/**
 * Taken from the keys, unlike the two types above, so code writes the names just as they are
 * listed.
 */
export type TokenType = keyof typeof TokenType;

/**
 * In the chart each state whose name ends in `InProgress` starts a service and waits for the event
 * that answers it. The reverse doesn't hold: `passwordTokenValidation`, `needsTokenRenewed` and
 * several others start services too.
 */
export const AuthState = members(
  "startup",
  "checkForDynamicLinks",
  "loggedOut",
  "passwordTokenValidation",
  "requestResetPasswordPrompt",
  "setPassword",
  "setPasswordInProgress",
  "loginAfterPasswordSet",
  "loginAfterPasswordSetInProgress",
  "forgotPassword",
  "forgotPasswordInProgress",
  "loginInProgress",
  "chooseMfaType",
  "needsMfaSetup",
  "mfaSetupInProgress",
  "needsMfaSetupConfirmation",
  "resendMfaSetupInProgress",
  "mfaSetupConfirmationInProgress",
  "needsMfaConfirmation",
  "resendMfaCodeInProgress",
  "mfaConfirmationInProgress",
  "awaiting3faConfirmation",
  "threeFactorConfirmationInProgress",
  "chooseSecondaryAuth",
  "setupSecondaryAuth",
  "setupSecondaryAuthInProgress",
  "needsSecondaryAuth",
  "needsTokenRenewed",
  "loadingApp",
  "loggedIn",
  "chooseNewSecondaryAuthType",
  "needsOldSecondaryAuthConfirmed",
  "setupNewSecondaryAuth",
  "setupNewSecondaryAuthInProgress",
  "updateUsernameInProgress",
  "logoutInProgress",
);
export type AuthState = keyof typeof AuthState;

/**
 * An event tells what happened, not where it leads; the target depends on the state that receives
 * it. `ERROR` leads from `loginInProgress` to `loggedOut`, from `loadingApp` to `loggedIn`, and in
 * `needsSecondaryAuth` it only records the error. A sender thus need not know the current state.
 */
export const AuthEventType = members(
  "APP_LOADED",
  "BACK_NAVIGATION",
  "SEND_MFA_CHALLENGE_CONFIRMATION",
  "LOGGED_OUT",
  "LOGIN",
  "ERROR",
  "LOGIN_SUCCESSFUL",
  "LOG_OUT",
  "MFA_SETUP_REQUESTED",
  "FORGOT_PASSWORD_SCREEN_REQUESTED",
  "FAILED_LOGIN_THRICE",
  "RESET_PASSWORD_EMAIL_REQUESTED",
  "RESET_PASSWORD_EMAIL_SENT_SUCCESSFULLY",
  "SET_PASSWORD_REQUESTED",
  "SET_PASSWORD_SCREEN_REQUESTED",
  "PASSWORD_TOKEN_VALID",
  "PASSWORD_TOKEN_INVALID",
  "PROMPT_LOGIN_AFTER_PASSWORD_SET",
  "LOGIN_AFTER_PASSWORD_SET",
  "RENEW_AUTH_REQUESTED",
  "ENROLL_MFA_SMS_REQUESTED",
  "ENROLL_MFA_TOTP_REQUESTED",
  "TOTP_KEY_RETURNED",
  "SECONDARY_AUTH_CHANGE_REQUESTED",
  "SECONDARY_AUTH_CHOSEN",
  "SECONDARY_AUTH_SETUP_COMPLETED",
  "SECONDARY_AUTH_SUCCEEDED",
  "CREDS_TYPE_RETURNED",
  "MFA_CONFIRMATION_REQUESTED",
  "AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED",
  "STORED_USERNAME_RETURNED",
  "UPDATE_USERNAME_REQUESTED",
  "RENEW_AUTH_SUCCESSFUL",
  "PIN_SUCCEEDED",
  "PROMPT_FOR_SECONDARY_AUTH_REQUESTED",
  "LOCK_REQUESTED",
  "COMPANY_SWITCHED",
  "RESEND_MFA_CHALLENGE_REQUESTED",
  "USERNAME_STORED_SUCCESSFULLY",
  "CHALLENGE_SENT_SUCCESSFULLY",
  "MFA_TYPE_CHOSEN",
  "DISMISS_CURRENT_SCREEN",
  "APP_RELAUNCHED",
  "THREE_FACTOR_REQUESTED",
  "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION",
  "COMPROMISED_PASSWORD_DIALOG_REQUESTED",
  "SKIP_PASSWORD_RESET",
  "RETRY",
  "NO_AUTH_LINKS_FOUND",
  "TMX_PROFILE_STARTED",
  "UNSECURE_DEVICE",
);
export type AuthEventType = keyof typeof AuthEventType;

/** Work that states start. */
export const AuthStateServices = members(
  "login",
  "enrollAuthenticator",
  "loginFromCache",
  "challengeAuthenticator",
  "confirmMfaChallenge",
  "confirmThreeFactorChallenge",
  "resetPassword",
  "verifyPasswordToken",
  "renewAuth",
  "getAvailableSecondaryAuthMethods",
  "getCredsType",
  "getUsername",
  "storeUsername",
  "storeRefreshTokenWithCredsType",
  "getRefreshToken",
  "requestResetPasswordEmail",
  "logOut",
  "runTmxProfiler",
  "checkDeviceIsSecure",
  // No state starts it: the navigation shell looks for links and answers `checkForDynamicLinks` with an event.
  "checkDynamicLinks",
);
/**
 * Leaving out `checkDynamicLinks` turns the note above into a compile-time rule: a state that
 * lists it under `services` is rejected, while the name stays available on the object.
 */
export type AuthStateServices = Exclude<keyof typeof AuthStateServices, "checkDynamicLinks">;

/** Updates of the machine's context. */
export const AuthStateActions = members(
  "assignUsername",
  "assignTokens",
  "assignCredsType",
  "assignNewCredsType",
  "clearContextCredsType",
  "assignError",
  "assignMfaType",
  "assignTotpKey",
  "assignPasswordToken",
  "clearAuthContext",
  "cleanupSetPassword",
  "setTmxSessionId",
  "assignDeviceNotSecure",
);
/**
 * These names appear in the chart under `update`, `onEntry` and `onExit`. Small fixed changes are
 * written there as `set` and need no name here.
 */
export type AuthStateActions = keyof typeof AuthStateActions;
