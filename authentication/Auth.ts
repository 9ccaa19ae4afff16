import { CodePushManager, DeviceAndAppSettings } from "~/app/configuration/registries";
import { APM } from "~/app/core/APM";
import { GlobalEventEmitter, GlobalEventName } from "~/app/events";
import { currentAppState, onAppStateChange } from "~/platform/appState";
import { buildValue } from "~/platform/buildConfiguration";
import { uuid } from "~/platform/cryptography";
import { startDeviceProfiling } from "~/platform/deviceRisk";
import { isStorageAllowed, keyValueStore } from "~/platform/keyValueStore";
import type { AuthClient } from "./client/AuthClientProvider";
import { authClient } from "./client/CorvenaAuthClient";
import NativeAuth from "./credentials/NativeAuth";
import { handleAuthErrors, type ShowToast } from "./errors/handleAuthErrors";
import { TypedError } from "./errors/TypedError";
import { type AuthContext, contextUpdates } from "./machine/context";
import type { AuthEvent } from "./machine/events";
import { interpret, type Service, type StartEvent } from "./machine/interpreter";
import { stateMachine } from "./machine/stateMachine";
import type { AuthState, AuthStateServices, CredsStorageType } from "./machine/vocabulary";
import { handleLogout } from "./session/logout";

type AuthService = Service<AuthContext, AuthEvent>;

const usernameKey = "usernameKey";

/** Work that ends in an event. What goes wrong is told to the person, and then to the machine. */
function asking(
  work: (context: AuthContext, event: AuthEvent | StartEvent) => Promise<AuthEvent> | undefined,
): AuthService {
  return (context, event, send) => {
    work(context, event)?.then(send, (error) => handleAuthErrors(error, context, send));
  };
}

const holdsSession = ({ idToken, refreshToken, credsType }: AuthContext) =>
  idToken !== "" || refreshToken !== "" || credsType !== "NONE";

/** Runs the sign-in machine and does the work that its states ask for. */
export class AuthenticationService {
  private showToast: ShowToast = () => {};

  constructor(private readonly client: AuthClient = authClient) {}

  setShowToast(showToast: ShowToast) {
    this.showToast = showToast;
  }

  /** Whether the app lies open before a signed-in person. In any other state a new screen would come at a bad moment. */
  get isAppOpen() {
    const { value } = this.stateMachineService.state;
    return value === "loggedIn" || value === "chooseNewSecondaryAuthType"; // whose options are a screen among others
  }

  /** Starts the machine, so that whoever observes it must have subscribed before. */
  init(initialState?: AuthState) {
    NativeAuth.onChangedElsewhere(() => void this.startAnew());
    this.stateMachineService.start(initialState);
  }

  /**
   * The session held here has ended, or another person's PIN would unlock it. Or another tab has signed somebody in, and
   * this one's login, if it were given up, would log them out.
   */
  private async startAnew() {
    const isOver = holdsSession(this.stateMachineService.state.context);
    if (!isOver && !(await this.isSignInStored())) return;
    this.client.endLogin();
    await CodePushManager.restart();
  }

  // What the phone keeps

  /** One that can't be read may be there all the same. */
  private isSignInStored = () =>
    NativeAuth.storedCredsType().then(
      (type) => type !== "NONE",
      () => true,
    );

  async getAvailableSecondaryAuthMethods(): Promise<AuthEvent> {
    const authTypes = await NativeAuth.availableSecondaryAuthenticationMethods();
    return { type: "AVAILABLE_SECONDARY_AUTH_TYPES_RETURNED", authTypes };
  }

  async getCredsType(): Promise<AuthEvent> {
    const stored = await NativeAuth.storedCredsType();
    const isUsable = stored !== "" && stored !== "CREDENTIALS";
    return { type: "CREDS_TYPE_RETURNED", credsType: isUsable ? (stored as CredsStorageType) : "NONE" };
  }

  storeUsername = (name: string) => keyValueStore.setItem(usernameKey, name);

  async getUsername(): Promise<AuthEvent> {
    return { type: "STORED_USERNAME_RETURNED", username: (await keyValueStore.getItem(usernameKey)) ?? undefined };
  }

  async storeRefreshTokenWithCredsType(
    username: string,
    token: string,
    credsType: CredsStorageType,
  ): Promise<AuthEvent> {
    await NativeAuth.storeCredsWithType(credsType, token);
    this.client.keepSession().catch(() => {});
    this.storeUsername(username).catch(() => {}); // the name is a convenience
    return { type: "SECONDARY_AUTH_SETUP_COMPLETED" };
  }

  async getRefreshToken(): Promise<AuthEvent> {
    return { type: "SECONDARY_AUTH_SUCCEEDED", refreshToken: await NativeAuth.storedCreds() };
  }

  // From one session to the next

  /** Whatever can't be cleared or told, the person is logged out. */
  async logOut(userId?: string): Promise<AuthEvent> {
    await Promise.allSettled([NativeAuth.clearCreds(), this.storeUsername(""), handleLogout(userId)]);
    this.client.logout();
    return { type: "LOGGED_OUT" };
  }

  /** Somebody may log in while another person's session is held: nothing of it may be left when the new one begins. */
  private async loginInPlaceOf(context: AuthContext, login: Promise<AuthEvent>): Promise<AuthEvent> {
    const event = await login;
    if (holdsSession(context) || (await this.isSignInStored())) {
      GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress);
      await handleLogout();
    }
    return event;
  }

  private async logIn(context: AuthContext, { email, password }: { email: string; password: string }) {
    // Said at once, and not only when the credential can't be stored.
    if (!isStorageAllowed()) throw new TypedError("UNKNOWN_ERROR", "Nothing can be stored");
    return this.loginInPlaceOf(context, this.client.login(email, password, context.tmxSessionId));
  }

  // The machine's services

  /** A prompt for a face or a finger belongs to the foreground, and comes there only when it is wanted. */
  private readCredential: AuthService = (context, _, send, left) => {
    const read = () => this.getRefreshToken().then(send, (error: unknown) => handleAuthErrors(error, context, send));
    if (!context.dontLaunchSecondaryAuth && currentAppState() === "active") {
      read();
      return;
    }
    const stop = onAppStateChange((state) => {
      if (state !== "active") return;
      stop();
      read();
    });
    left.addEventListener("abort", stop);
  };

  /** A sign-in that can't be read stays on the phone: the next start may find it. Until then its owner can log in anew. */
  private readCredsType: AuthService = (context, _, send) => {
    const { credsType } = context;
    this.getCredsType().then(send, (error: unknown) =>
      handleAuthErrors(error, context, () => send({ type: "CREDS_TYPE_RETURNED", credsType })),
    );
  };

  private profileDevice: AuthService = (_context, _event, send) => {
    const tmxSessionId = uuid();
    const organisationId = buildValue("TMX_ORG_ID");
    const { log } = APM.forFeature("core");
    log.info(`Starting TMX profiler with values: ${tmxSessionId}, ${organisationId}`);
    try {
      if (organisationId) startDeviceProfiling(tmxSessionId, organisationId, APM.log.info);
    } catch {
      log.error(`TMX Profile failed for session id: ${tmxSessionId}`);
    }
    send({ type: "TMX_PROFILE_STARTED", tmxSessionId });
  };

  private checkDevice: AuthService = (context, _, send) => {
    if (DeviceAndAppSettings.isJailBroken) {
      handleAuthErrors(new TypedError("UNSECURE_DEVICE", "Device not supported"), context, send, this.showToast);
    }
  };

  private services: Record<AuthStateServices, AuthService> = {
    login: asking((context, event) => (event.type === "LOGIN" ? this.logIn(context, event) : undefined)),
    loginFromCache: asking((context) => this.loginInPlaceOf(context, this.client.loginFromCache())),
    enrollAuthenticator: asking(({ mfaType = "sms" }, event) =>
      this.client.enrollAuthenticator(
        mfaType,
        event.type === "ENROLL_MFA_SMS_REQUESTED" ? event.phoneNumber : undefined,
      ),
    ),
    challengeAuthenticator: asking(() => this.client.challengeAuthenticator()),
    confirmMfaChallenge: asking(({ mfaType }, event) =>
      event.type === "SEND_MFA_CHALLENGE_CONFIRMATION"
        ? this.client.confirmMfaChallenge(event.verificationCode, mfaType)
        : undefined,
    ),
    confirmThreeFactorChallenge: asking((context, event) =>
      event.type === "SEND_THREE_FACTOR_CHALLENGE_CONFIRMATION"
        ? this.loginInPlaceOf(context, this.client.confirmThreeFactorChallenge(event.token))
        : undefined,
    ),
    resetPassword: asking((context, event) =>
      event.type === "SET_PASSWORD_REQUESTED" && context.passwordToken
        ? this.client.resetPassword(event.password, context.passwordToken, holdsSession(context))
        : undefined,
    ),
    // The token of an invitation is checked by the screen, which asks who was invited.
    verifyPasswordToken: asking((_, event) =>
      event.type === "SET_PASSWORD_SCREEN_REQUESTED" && event.tokenType === "ResetPassword" && event.token
        ? this.client.checkTokenValid(event.token)
        : undefined,
    ),
    requestResetPasswordEmail: asking((_, event) =>
      event.type === "RESET_PASSWORD_EMAIL_REQUESTED" ? this.client.requestResetPasswordEmail(event.email) : undefined,
    ),
    renewAuth: asking(({ refreshToken }) => this.client.renewAuth(refreshToken)),
    getAvailableSecondaryAuthMethods: asking(() => this.getAvailableSecondaryAuthMethods()),
    getCredsType: this.readCredsType,
    getUsername: asking(() => this.getUsername()),
    getRefreshToken: this.readCredential,
    storeRefreshTokenWithCredsType: asking(
      ({ username, refreshToken, encryptedRefreshToken, credsType, newCredsType }) => {
        const type = newCredsType === "NONE" ? credsType : newCredsType;
        const token = type === "PIN" ? encryptedRefreshToken : refreshToken;
        return this.storeRefreshTokenWithCredsType(username, token, type);
      },
    ),
    storeUsername: ({ username }, _, send) => {
      this.storeUsername(username).then(
        () => send({ type: "USERNAME_STORED_SUCCESSFULLY" }),
        (error: unknown) => send({ type: "ERROR", error }),
      );
    },
    logOut: asking((_, event) => this.logOut(event.type === "LOG_OUT" ? event.userId : undefined)),
    runTmxProfiler: this.profileDevice,
    checkDeviceIsSecure: this.checkDevice,
  };

  readonly stateMachineService = interpret(stateMachine, { services: this.services, updates: contextUpdates });
}

export const Auth = new AuthenticationService();
