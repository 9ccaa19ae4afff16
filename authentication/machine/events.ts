/*
 * Builds the union of events that the authentication machine takes, by joining each name in
 * AuthEventType with its entry in Payloads, if it has one. A switch on the type then gives access
 * to just the fields of that event. A new event has to be named in the vocabulary first: an entry
 * in Payloads alone adds nothing to the union.
 */
import type { AuthEventType, CredsStorageType, MfaType, TokenType } from "./vocabulary";

/** What events carry. Those that are missing here carry nothing. */
type Payloads = {
  SEND_MFA_CHALLENGE_CONFIRMATION: { verificationCode: string };
  LOGIN: { email: string; password: string };
  ERROR: { error: unknown };
  LOGIN_SUCCESSFUL: { refreshToken: string; idToken: string };
  LOG_OUT: { userId?: string };
  MFA_SETUP_REQUESTED: { mfaTypes?: MfaType[] };
  FORGOT_PASSWORD_SCREEN_REQUESTED: { email?: string };
  FAILED_LOGIN_THRICE: { email: string };
  RESET_PASSWORD_EMAIL_REQUESTED: { email: string };
  SET_PASSWORD_REQUESTED: { password: string };
  SET_PASSWORD_SCREEN_REQUESTED: { token: string; tokenType: TokenType };
  PASSWORD_TOKEN_VALID: { token: string };
  ENROLL_MFA_SMS_REQUESTED: { phoneNumber: string };
  TOTP_KEY_RETURNED: { totpKey: string };
  SECONDARY_AUTH_CHOSEN: { credsType: CredsStorageType };
  /** For a PIN credential `refreshToken` is its encrypted form. */
  SECONDARY_AUTH_SUCCEEDED: { refreshToken: string };
  CREDS_TYPE_RETURNED: { credsType: CredsStorageType };
  MFA_CONFIRMATION_REQUESTED: { mfaType?: MfaType; phoneNumber?: string };
  AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED: { authTypes: CredsStorageType[] };
  STORED_USERNAME_RETURNED: { username?: string };
  UPDATE_USERNAME_REQUESTED: { username: string };
  RENEW_AUTH_SUCCESSFUL: { idToken: string };
  /** `encryptedRefreshToken` comes with a new PIN. */
  PIN_SUCCEEDED: { refreshToken: string; encryptedRefreshToken?: string };
  MFA_TYPE_CHOSEN: { mfaType: MfaType };
  DISMISS_CURRENT_SCREEN: { isModal?: boolean };
  /**
   * Without an id token the session record keeps the one it has.
   */
  APP_RELAUNCHED: { idToken?: string };
  SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION: { token: string };
  COMPROMISED_PASSWORD_DIALOG_REQUESTED: { url: string; required: boolean };
  TMX_PROFILE_STARTED: { tmxSessionId: string };
};

/**
 * LOG_OUT, for example, becomes its type joined with an optional userId, while LOGGED_OUT has no
 * entry and is joined with unknown, which adds nothing. Indexing the mapped type by its own keys
 * turns it into a union.
 */
export type AuthEvent = {
  [Type in AuthEventType]: { type: Type } & (Type extends keyof Payloads ? Payloads[Type] : unknown);
}[AuthEventType];
