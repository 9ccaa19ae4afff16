import { Urls } from "~/app/configuration/registries";
import { APM } from "~/app/core/APM";
import { Tracename } from "~/app/core/Tracename";
import { randomKey } from "~/platform/cryptography";
import { keyValueStore } from "~/platform/keyValueStore";
import { calculateHash } from "~/platform/proofOfWork";
import { request } from "~/platform/request";
import { checkForNetworkError, formatError } from "../errors/errorText";
import { type ErrorType, TypedError } from "../errors/TypedError";
import type { AuthEvent } from "../machine/events";
import type { MfaType } from "../machine/vocabulary";
import { type AuthAnswer, type AuthErrorCode, readAnswer } from "./answer";

type RequestOptions = {
  method?: string;
  headers?: Record<string, string>;
  body?: object;
  cookies?: boolean;
  /** Goes on when the app is closed or restarted meanwhile. */
  keepalive?: boolean;
};

/** The login in progress lives in the service's cookies, from the first answer to the last. */
const cookies = true;

/** Asks the service to return a refresh token as well. */
const withRefreshToken = { refresh_token: "1" };

const tokenIdKey = "logoutTokenIdKey";

/** Talks to the authentication service. Each answer becomes an event for the machine or a `TypedError`. */
export class CorvenaAuthClient {
  /** A login that waits for the person to decide about their password. */
  private tempResetResponse: AuthAnswer | undefined;
  /** Names a session that isn't stored on the phone yet: another tab's login may still take its place. */
  private newTokenId: string | undefined;

  getAuthDomain = () => Urls.AUTH_URL();

  // Login

  async login(email: string, password: string, tmxSessionId?: string): Promise<AuthEvent> {
    this.endLogin(); // one that was given up may have succeeded all the same
    const challenge = (await this.getConfig(email, password)) ?? null;
    const answer = await this.fetch("/login", {
      headers: { ...(tmxSessionId && { "x-session-id": tmxSessionId }), "x-tmx-client": "sentinel" },
      body: { email, password, ...withRefreshToken, challenge },
      cookies,
    });
    return this.handleLoginResponse(answer);
  }

  /** Proves some work to the service, which makes trying many passwords costly. Without it the service decides. */
  async getConfig(email: string, password: string): Promise<{ nonce: string; counter: number } | undefined> {
    const monitoring = APM.forFeature("core");
    const span = monitoring.startSpan(Tracename.POW_CHALLENGE);
    try {
      const networkSpan = monitoring.startSpan(Tracename.POW_CHALLENGE_NETWORK);
      const config = await this.fetch("/login/config", { method: "GET" });
      networkSpan.then((id) => monitoring.stopSpan(id, { ...config }));
      if (config instanceof Error || !config.enforced) return undefined;
      const nonce = randomKey(Math.ceil((config.nonceSize ?? 0) / 2));
      return { nonce, counter: await calculateHash(email + password + nonce, config.pattern ?? "") };
    } catch {
      return undefined;
    } finally {
      span.then((id) => monitoring.stopSpan(id));
    }
  }

  /** Completes the login that was kept while the person decided about their password. */
  async loginFromCache(): Promise<AuthEvent> {
    return this.handleLoginResponse(this.tempResetResponse ?? new Error("There is no login to complete"));
  }

  handleLoginResponse(answer: AuthAnswer | Error): AuthEvent {
    this.tempResetResponse = undefined;
    if (!(answer instanceof Error) && answer.error?.code === "compromised_password" && answer.error.reset_url) {
      return { type: "COMPROMISED_PASSWORD_DIALOG_REQUESTED", url: answer.error.reset_url, required: true };
    }
    this.checkError(answer, {
      invalid_credentials: "INCORRECT_CREDS",
      rate_limited: "TOO_MANY_LOGIN_ATTEMPTS",
      compromised_password: "COMPROMISED_PASSWORD",
      identical_password: "IDENTICAL_PASSWORD",
      access_forbidden: "ACCESS_FORBIDDEN",
    });
    const { reset_url, ...login } = answer;
    if (reset_url) {
      this.tempResetResponse = login;
      return { type: "COMPROMISED_PASSWORD_DIALOG_REQUESTED", url: reset_url, required: false };
    }
    switch (login.challenge_required) {
      case "enrollment_required":
        return { type: "MFA_SETUP_REQUESTED", mfaTypes: login.approved_mfa_types };
      case "verification_required":
        return { type: "MFA_CONFIRMATION_REQUESTED", mfaType: login.type, phoneNumber: login.phone_number ?? "" };
      default:
        return this.signedIn(login);
    }
  }

  private signedIn({ refresh_token, access_token = "", token_id }: AuthAnswer): AuthEvent {
    if (!refresh_token) throw new TypedError("NO_REFRESH_TOKEN", "No refresh token was returned");
    this.newTokenId = token_id;
    return { type: "LOGIN_SUCCESSFUL", refreshToken: refresh_token, idToken: access_token };
  }

  // The second factor and the verification of the device

  async challengeAuthenticator(): Promise<AuthEvent> {
    const answer = await this.fetch("/challenge/trigger", { cookies });
    this.checkError(answer, { rate_limited: "TOO_MANY_SMS", unauthenticated: "INVALID_TOKEN" });
    return { type: "CHALLENGE_SENT_SUCCESSFULLY" };
  }

  async enrollAuthenticator(type: MfaType, phone_number?: string): Promise<AuthEvent> {
    const answer = await this.fetch("/challenge/enroll", {
      body: type === "sms" ? { type, phone_number } : { type },
      cookies,
    });
    const refused = type === "sms" ? "INVALID_PHONE_NUMBER" : "UNKNOWN_ERROR";
    this.checkError(answer, {
      already_enrolled: "MFA_DEVICE_ENROLLED",
      unauthenticated: "INVALID_TOKEN",
      enroll_failed: refused,
      invalid_fields: refused,
      invalid_request: refused,
    });
    if (type === "sms") return { type: "MFA_CONFIRMATION_REQUESTED", mfaType: type, phoneNumber: phone_number };
    if (!answer.totp?.secret) throw new TypedError("UNKNOWN_ERROR");
    return { type: "TOTP_KEY_RETURNED", totpKey: answer.totp.secret };
  }

  async confirmMfaChallenge(code: string, mfaType: MfaType = "sms"): Promise<AuthEvent> {
    const answer = await this.fetch("/challenge/verify", { body: { code, ...withRefreshToken }, cookies });
    if (!(answer instanceof Error) && answer.error?.code === "verify_device") return { type: "THREE_FACTOR_REQUESTED" };
    this.checkError(answer, {
      rate_limited: mfaType === "sms" ? "TOO_MANY_SMS" : "RATE_LIMITED",
      invalid_code: "INCORRECT_CODE",
      unauthenticated: "INVALID_TOKEN",
    });
    return this.signedIn(answer);
  }

  async confirmThreeFactorChallenge(token: string): Promise<AuthEvent> {
    const answer = await this.fetch("/verify-device", { body: { ...withRefreshToken, token }, cookies });
    this.checkError(answer, { unauthenticated: "INVALID_LINK", unrecognized_device: "INVALID_LINK" });
    return this.signedIn(answer);
  }

  // Passwords

  /** With `promptLogin` somebody is signed in already and is asked first whether to log in anew. */
  async resetPassword(password: string, token: string, promptLogin: boolean): Promise<AuthEvent> {
    const answer = await this.fetch("/reset-password", {
      method: "PUT",
      body: { password, token, ...withRefreshToken },
      cookies,
    });
    if (answer instanceof Error) return this.handleLoginResponse(answer);
    // Nobody who is just changing their password needs a link to change it.
    const { reset_url: _, error, ...login } = answer;
    if (error?.code === "unauthenticated") return { type: "PASSWORD_TOKEN_INVALID" }; // it expired while they typed
    if (error) return this.handleLoginResponse({ error: { ...error, reset_url: undefined } });
    if (!promptLogin) return this.handleLoginResponse(login);
    this.tempResetResponse = login;
    return { type: "PROMPT_LOGIN_AFTER_PASSWORD_SET" };
  }

  async checkTokenValid(token: string): Promise<AuthEvent> {
    const answer = await this.fetch("/reset-password/valid", { body: { token } });
    if (checkForNetworkError(answer)) this.checkError(answer); // the link may well be valid
    const valid = !(answer instanceof Error) && answer.valid === true;
    return valid ? { type: "PASSWORD_TOKEN_VALID", token } : { type: "PASSWORD_TOKEN_INVALID" };
  }

  async requestResetPasswordEmail(email: string): Promise<AuthEvent> {
    this.checkError(await this.fetch("/reset-password", { body: { email } }));
    return { type: "RESET_PASSWORD_EMAIL_SENT_SUCCESSFULLY" };
  }

  // The session

  async renewAuth(refreshToken: string): Promise<AuthEvent> {
    const answer = await this.fetch("/refresh", { headers: { authentication: `Bearer ${refreshToken}` } });
    this.checkError(answer, { unauthenticated: "INVALID_TOKEN" });
    if (!answer.access_token) throw new TypedError("UNKNOWN_ERROR");
    return { type: "RENEW_AUTH_SUCCESSFUL", idToken: answer.access_token };
  }

  async resendVerificationEmail(token: string): Promise<AuthAnswer> {
    const answer = await this.fetch("/resend-email-verification", { headers: { authentication: `Bearer ${token}` } });
    this.checkError(answer);
    return answer;
  }

  /** The new session is stored on the phone. The service ends the one whose place it took. */
  async keepSession(): Promise<void> {
    const id = this.newTokenId;
    this.newTokenId = undefined;
    if (id) await this.saveLogoutTokenId(id);
  }

  /** Gives up the login in progress, and leaves the stored session alone. */
  endLogin(): void {
    this.tempResetResponse = undefined;
    if (this.newTokenId) this.invalidateToken(this.newTokenId);
    this.newTokenId = undefined;
  }

  /** The service ends the login in progress and the stored session in the background. */
  async logout(): Promise<void> {
    this.endLogin();
    this.endLastSession().catch(() => {});
  }

  private async endLastSession() {
    const id = await this.getLogoutTokenId();
    if (!id || (await this.invalidateToken(id)) instanceof Error) return;
    // The next person may have signed in meanwhile.
    if ((await this.getLogoutTokenId()) === id) await this.removeLogoutTokenId();
  }

  invalidateToken(token_id: string) {
    return this.fetch("/logout", { method: "DELETE", body: { token_id }, keepalive: true });
  }

  async saveLogoutTokenId(id: string): Promise<void> {
    const former = await this.getLogoutTokenId();
    if (former) this.invalidateToken(former);
    await keyValueStore.setItem(tokenIdKey, id);
  }

  getLogoutTokenId = () => keyValueStore.getItem(tokenIdKey);
  removeLogoutTokenId = () => keyValueStore.removeItem(tokenIdKey);

  // Transport

  /** Never rejects: what kept the request from being answered is the result. */
  async fetch(path: string, { method = "POST", headers, body, cookies, keepalive }: RequestOptions = {}) {
    try {
      const response = await request(this.getAuthDomain() + path, {
        method,
        headers: {
          ...headers,
          "content-type": "application/json",
          "Cache-Control": "no-store",
          "x-client-type": "MOBILE",
        },
        body: body && JSON.stringify(body),
        credentials: cookies ? "include" : "omit",
        keepalive,
      });
      return await readAnswer(response);
    } catch (error) {
      return formatError(error);
    }
  }

  /** Throws when the request failed. `meanings` are those of error codes that the operation treats on its own. */
  checkError(
    answer: AuthAnswer | Error,
    meanings: { [code in AuthErrorCode]?: ErrorType } = {},
  ): asserts answer is AuthAnswer {
    if (answer instanceof Error) {
      const type = checkForNetworkError(answer) ? "NETWORK_ERROR" : "UNKNOWN_ERROR";
      throw new TypedError(type, answer.message || "Unknown Error");
    }
    if (!answer.error) return;
    const { code, title } = answer.error;
    const type = { rate_limited: "RATE_LIMITED" as const, ...meanings }[code as AuthErrorCode];
    throw new TypedError(type ?? "UNKNOWN_ERROR", title);
  }
}

export const authClient = new CorvenaAuthClient();
