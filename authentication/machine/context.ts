/*
 * Defines the session record that the authentication machine carries and the named updates that
 * change it. The interpreter calls an update with the record and the event in progress and spreads
 * the result over the record, so an update returns only the fields that it changes. Updates of one
 * transition run in turn, each seeing what the former one left; where two write the same field,
 * the later one wins.
 */
import type { AuthEvent } from "./events";
import type { ContextUpdate } from "./interpreter";
import { type AuthStateActions, CredsStorageType, MfaType, type TokenType } from "./vocabulary";

/** The app's record of the session. Texts that aren't known are empty. */
export type AuthContext = {
  /** The renewal was asked for while signed in, so it ends where it began. */
  isReAuth: boolean;
  credsType: CredsStorageType;
  /** The type that a signed-in person is changing to. */
  newCredsType: CredsStorageType;
  refreshToken: string;
  encryptedRefreshToken: string;
  /**
   * Empty while locked as well as when signed out; behind the lock the refresh token is still
   * there.
   */
  idToken: string;
  username: string;
  /** No biometric prompt until somebody asks for it or the app comes back to the foreground. */
  dontLaunchSecondaryAuth: boolean;
  /** In milliseconds since the epoch; 0 without a session. */
  lastTokenRenewTime: number;
  error: unknown;
  availableMfaTypes: MfaType[];
  mfaType: MfaType | undefined;
  totpKey: string | undefined;
  tokenType: TokenType | undefined;
  passwordToken: string | undefined;
  tmxSessionId: string | undefined;
  jailBroken: boolean;
};

export const initialContext: AuthContext = {
  isReAuth: false,
  credsType: CredsStorageType.NONE,
  newCredsType: CredsStorageType.NONE,
  refreshToken: "",
  encryptedRefreshToken: "",
  idToken: "",
  username: "",
  dontLaunchSecondaryAuth: false,
  lastTokenRenewTime: 0,
  error: undefined,
  availableMfaTypes: [MfaType.SMS],
  mfaType: undefined,
  totpKey: undefined,
  tokenType: undefined,
  passwordToken: undefined,
  tmxSessionId: undefined,
  jailBroken: false,
};

/** Each update looks at the event that is being processed; one that it doesn't know changes nothing. */
export const contextUpdates: Record<AuthStateActions, ContextUpdate<AuthContext, AuthEvent>> = {
  assignUsername(_, event) {
    switch (event.type) {
      case "LOGIN":
      case "RESET_PASSWORD_EMAIL_REQUESTED":
        return { username: event.email };
      case "STORED_USERNAME_RETURNED":
      case "UPDATE_USERNAME_REQUESTED":
        // A stored name may be missing; it becomes an empty text, as the record marks unknown
        // texts.
        return { username: event.username ?? "" };
      case "LOGGED_OUT":
        return { username: "" };
      default:
        return {};
    }
  },

  assignTokens(_, event) {
    switch (event.type) {
      case "LOGIN_SUCCESSFUL":
        return {
          refreshToken: event.refreshToken,
          idToken: event.idToken,
          encryptedRefreshToken: "", // it would still be the former account's, and so would the types
          credsType: CredsStorageType.NONE,
          newCredsType: CredsStorageType.NONE,
          lastTokenRenewTime: Date.now(),
        };
      case "RENEW_AUTH_SUCCESSFUL":
      case "APP_RELAUNCHED":
        // Token and time change together or not at all: a relaunch without an id token keeps both,
        // so the time stays that of the token in the record.
        return event.idToken ? { idToken: event.idToken, lastTokenRenewTime: Date.now() } : {};
      case "SECONDARY_AUTH_SUCCEEDED":
        return { refreshToken: event.refreshToken };
      case "PIN_SUCCEEDED":
        // Without a new PIN the event has no encrypted token, and the field is emptied rather than
        // kept.
        return { refreshToken: event.refreshToken, encryptedRefreshToken: event.encryptedRefreshToken ?? "" };
      case "LOGGED_OUT":
        // newCredsType isn't among these fields; clearAuthContext resets it.
        return {
          idToken: "",
          refreshToken: "",
          encryptedRefreshToken: "",
          credsType: CredsStorageType.NONE,
          lastTokenRenewTime: 0,
        };
      default:
        return {};
    }
  },

  assignCredsType: (_, event) =>
    event.type === "CREDS_TYPE_RETURNED" || event.type === "SECONDARY_AUTH_CHOSEN"
      ? { credsType: event.credsType }
      : {},

  // The same event also feeds assignCredsType. Which of the two updates a transition names decides
  // whether the choice applies at once or waits here.
  assignNewCredsType: (_, event) => (event.type === "SECONDARY_AUTH_CHOSEN" ? { newCredsType: event.credsType } : {}),

  clearContextCredsType: () => ({ credsType: CredsStorageType.NONE }),

  // Run on any event but ERROR, this clears the former error.
  assignError: (_, event) => ({ error: event.type === "ERROR" ? event.error : undefined }),

  assignMfaType(_, event) {
    switch (event.type) {
      case "MFA_SETUP_REQUESTED":
        // An event without a list keeps the present one, which is SMS alone at first.
        return event.mfaTypes ? { availableMfaTypes: event.mfaTypes } : {};
      case "MFA_TYPE_CHOSEN":
      case "MFA_CONFIRMATION_REQUESTED":
        return event.mfaType ? { mfaType: event.mfaType } : {};
      default:
        return {};
    }
  },

  assignTotpKey: (_, event) => ({ totpKey: event.type === "TOTP_KEY_RETURNED" ? event.totpKey : "" }),

  // The link's token arrives with its type. The validated token then replaces only the token, and
  // the type stays.
  assignPasswordToken(_, event) {
    switch (event.type) {
      case "SET_PASSWORD_SCREEN_REQUESTED":
        return { passwordToken: event.token, tokenType: event.tokenType };
      case "PASSWORD_TOKEN_VALID":
        return { passwordToken: event.token };
      default:
        return {};
    }
  },

  // Drops what belongs to a half-done flow. Tokens, username and credsType stay, so it can run
  // without ending the session.
  clearAuthContext: () => ({
    isReAuth: false,
    newCredsType: CredsStorageType.NONE,
    dontLaunchSecondaryAuth: false,
    error: undefined,
    totpKey: "",
    mfaType: undefined,
    availableMfaTypes: [MfaType.SMS],
  }),

  // Both keys have to be named with undefined: a key that is left out would keep its old value
  // when the result is spread over the record.
  cleanupSetPassword: () => ({ passwordToken: undefined, tokenType: undefined }),

  setTmxSessionId: (_, event) => ({
    tmxSessionId: event.type === "TMX_PROFILE_STARTED" ? event.tmxSessionId : undefined,
  }),

  assignDeviceNotSecure: () => ({ jailBroken: true }),
};
