import type { ProductAnalyticsUserFragment } from "~/generated/api";
import type { UpdateStatus } from "~/platform/codeUpdates";
import type { FlagContext } from "~/platform/featureFlags";
import type { Observable } from "~/platform/observable";
import type { PeriodInterval, UserRole } from "../core/schemaEnums";

/**
 * What the app's parts know of the build they run in and of its outside services. Start-up fills these records;
 * everyone else reads a member at the moment of use, so that an implementation installed later still reaches them.
 */

/** Gives every member its default back, then writes the given members over them. The record itself stays the same. */
function setterOf<Members extends object>(registry: Members, defaults: Members) {
  return (members: Partial<Members>): void => void Object.assign(registry, defaults, members);
}

function unavailable(message: string): () => never {
  return () => {
    throw new Error(message);
  };
}

const noStrings = {
  BUNDLE_ID: "",
  GRAPHQL_API: "",
  CODE_VERSION: "",
  CLIENT_VERSION: "",
  OSTREL_GRAPHQL_API_VERSION: "",
  APP_STORE_LINK: "",
  APP_STORE_REVIEW_LINK: "",
  ATTRIBUTIONS_LINK: "",
  PLAY_STORE_LINK: "",
  SIBLING_APP_STORE_LINK: "",
  SIBLING_PLAY_STORE_LINK: "",
  CORVENA_TRAVEL_APP_STORE_LINK: "",
  CORVENA_TRAVEL_PLAY_STORE_LINK: "",
  DARK_MODE_SETTING_KEY: "",
  HELP_ARTICLES: "",
  COMPROMISED_PASSWORD_ARTICLE_LINK: "",
  DATA_SECURITY_ARTICLE_LINK: "",
  PERSONAL_INFO_ARTICLE_LINK: "",
  PRIVACY_POLICY_LINK: "",
  DO_NOT_SELL_INFO_LINK: "",
  TANGO_GIFT_CARDS: "",
  TERMS_AND_CONDITIONS_LINK: "",
  TRAVEL_PERK: "",
  GETTING_STARTED_FOR_SPENDERS: "",
  DEVICE_VERIFICATION_ARTICLE_LINK: "",
  HOW_TRAVEL_WORKS_LINK: "",
  TOTP_MFA_INSTRUCTIONS_LINK: "",
  WHAT_IS_MFA_LINK: "",
  GOOGLE_AUTHENTICATOR_APP_STORE_LINK: "",
  GOOGLE_AUTHENTICATOR_PLAY_STORE_LINK: "",
  GOOGLE_TERMS_AND_CONDITIONS_LINK: "",
  GOOGLE_PRIVACY_POLICY_LINK: "",
  APPLY_FOR_CORVENA_LINK: "",
  loginFailure: "",
  userFirstName: "",
  userEmail: "",
  userFullName: "",
  BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY: "",
  RECEIPTS_EMAIL_ADDRESS: "",
  REFER_AND_EARN: "",
  SKIP_SHARESHEET_KEY: "",
  DATADOG_CLIENT_TOKEN: "",
  DATADOG_ENVIRONMENT_NAME: "",
  DATADOG_RUM_APP_ID: "",
  GOOGLE_PLACES_API_KEY: "",
  USER_TABS: "",
  CARD_NO_LONGER_RESET_MODAL_KEY: "",
  CARD_FUNDS_UPDATED_MODAL_KEY: "",
};

export type Strings = typeof noStrings;

export const Strings: Strings = { ...noStrings };

export const noopUrls = {
  AUTH_URL: () => "",
  BACKEND_URL: () => "",
  OSTREL_GRAPHQL_ENDPOINT: () => "",
  PAN_URL: () => "",
  PLACES_URL: () => "",
  MAP_TILES_ADDRESS: () => "",
};

export type Urls = typeof noopUrls;

/** Ask anew each time: a developer's choice of another backend changes the answers. */
export const Urls: Urls = { ...noopUrls };

const installStrings = setterOf(Strings, noStrings);
const installUrls = setterOf(Urls, noopUrls);

/** Also empties whatever it isn't given, the addresses included. */
export function setStrings(strings: Partial<Strings>, urls: Partial<Urls> = {}): void {
  installStrings(strings);
  installUrls(urls);
}

export interface CustomerSupport {
  /** Shows the support-chat entries. */
  supportChatEnabled: boolean;
  /** Opens the support service's own article view where there is one, instead of a web page. */
  directLinksEnabled: boolean;
  /** Takes help links from `HelpLinks` instead of the older ones in `Strings`. */
  showSalesforceIntegration: boolean;
  setUser(...user: unknown[]): Promise<void>;
  updateUser(attributes: Record<string, unknown>): Promise<void>;
  clearUser(): Promise<void>;
  displayArticle(articleId: string): Promise<void>;
  contactSupport(prefilledMessage?: string): Promise<void>;
  openHelpArticles(): void;
  logEvent(name: string, attributes?: Record<string, unknown>): Promise<void>;
}

const noSupport = unavailable("Support is not configured");
const noCustomerSupport: CustomerSupport = {
  supportChatEnabled: false,
  directLinksEnabled: false,
  showSalesforceIntegration: false,
  setUser: noSupport,
  updateUser: noSupport,
  clearUser: noSupport,
  displayArticle: noSupport,
  contactSupport: noSupport,
  openHelpArticles: noSupport,
  logEvent: noSupport,
};

export const CustomerSupport: CustomerSupport = { ...noCustomerSupport };
export const setCustomerSupport = setterOf(CustomerSupport, noCustomerSupport);

export interface CodePushManager {
  /** The latest status of an update; missing until the manager is installed. */
  currentSyncStatus?: Observable<UpdateStatus | undefined>;
  onLogin(): Promise<void>;
  getStoredBetaCodePushDeploymentKey(): Promise<string | undefined>;
  sync(): Promise<void>;
  checkForUpdate(): Promise<{ failedInstall: boolean } | undefined>;
  restart(): Promise<void>;
}

const noUpdates = unavailable("CodePush is not configured");
const noCodePushManager: CodePushManager = {
  onLogin: noUpdates,
  getStoredBetaCodePushDeploymentKey: noUpdates,
  sync: noUpdates,
  checkForUpdate: noUpdates,
  restart: noUpdates,
};

export const CodePushManager: CodePushManager = { ...noCodePushManager };
export const setCodePushManager = setterOf(CodePushManager, noCodePushManager);

export interface ProductAnalytics {
  init(): void;
  onLogout(): void;
  track(name: string, parameters?: Record<string, unknown>): void;
  setUser(user: ProductAnalyticsUserFragment): void;
}

const noAnalytics = unavailable("Pendo is not configured");
const noProductAnalytics: ProductAnalytics = {
  init: noAnalytics,
  onLogout: noAnalytics,
  track: noAnalytics,
  setUser: noAnalytics,
};

export const ProductAnalytics: ProductAnalytics = { ...noProductAnalytics };
export const setProductAnalytics = setterOf(ProductAnalytics, noProductAnalytics);

export interface FeatureFlagsService {
  setUser(context: FlagContext): Promise<void>;
  /** The flags' values for the current user, each with the default to take when the service doesn't know it. */
  fetchFlags<Flags extends Record<string, unknown>>(defaults: Flags): Promise<Flags>;
}

const noFlags = unavailable("Feature Flags Service is not configured");
const noFeatureFlagsService: FeatureFlagsService = { setUser: noFlags, fetchFlags: noFlags };

export const FeatureFlagsService: FeatureFlagsService = { ...noFeatureFlagsService };
export const setFeatureFlagsService = setterOf(FeatureFlagsService, noFeatureFlagsService);

const returnEmptyStr = () => "";

type ByInterval = (interval?: PeriodInterval) => string;
type ByText = (text: string) => string;

/** Texts that carry the brand. */
export const customText = {
  recentActivity: "",
  appName: "",
  appNameVerbose: "",
  cardProgramName: "",
  companyInfoTab: "",
  alternativeCompanyWebsite: "",
  alternativeCompanyLink: "",
  actionCenter: { nudgeTransactionTitle: returnEmptyStr as ByText },
  card: {
    cardDetails: { notchLabel: "" },
    cardCreateEdit: {
      noLimitWarning: "",
      limitTitle: returnEmptyStr as ByInterval,
      limitLabel: returnEmptyStr as ByInterval,
      ongoingLimitTitle: returnEmptyStr as ByInterval,
      ongoingLimitLabel: returnEmptyStr as ByInterval,
      cardExpiresTitle: "",
      cardExpiresExtraMsg: returnEmptyStr as (expiry?: string | null) => string,
      cardholderCaption: "",
    },
  },
  core: {
    mfa: { resetWarning: "" },
    reimbursementsList: { zeroStateSubTextForUser: "", zeroStateSubTextForOtherUser: "" },
  },
  people: {
    userRoleDescriptions: { ADMIN: "", BOOKKEEPER: "", MEMBER: "", AUDITOR: "" } as Partial<Record<UserRole, string>>,
  },
  login: { resetPasswordButtonText: "" },
  reimbursements: {
    insufficientFunds: "",
    reimbursementTypeDialog: {
      outOfPocketSubTitle: returnEmptyStr as ByText,
      mileageSubTitle: "",
      fromMapsSubTitle: "",
      manualAddSubTitle: "",
    },
  },
  transactions: { transactionDefaultsHeaderDescription: "" },
};

/** Leaves the members that it isn't given; a group that it is given replaces the whole earlier one. */
export function setCustomText(texts: Partial<typeof customText>): void {
  Object.assign(customText, texts);
}

export const DeviceAndAppSettings = { isJailBroken: false };

export function setDeviceAndApp(settings: Partial<typeof DeviceAndAppSettings>): void {
  Object.assign(DeviceAndAppSettings, settings);
}
