import { version } from "~/package.json";
import { buildValue } from "~/platform/buildConfiguration";
import { applicationId, versionName } from "~/platform/device";
import { pageOrigin } from "~/platform/page";
import { DevelopmentDebugger } from "./developmentDebugger";
import type { Strings, Urls } from "./registries";
import { receiptsEmailAddress, sites, storeIds } from "./settings";

const graphQLPath = "gw";

/** Monitoring keeps the environments apart by these names. The first text that the application id holds decides. */
const environments = [
  [".dev", "dev"],
  [".stag", "stg"],
  [".beta", "beta"],
] as const;

export const environmentNameOf = (id: string) => environments.find(([part]) => id.includes(part))?.[1] ?? "prd";

/**
 * The code's version as the number that the backend compares: 1.2.3 is 1002003.
 * A build without a version counts as newer than any other, so that it is never asked to update.
 */
export function codeVersionOf(manifestVersion: string | undefined): string {
  const parts = manifestVersion?.match(/\d+/g)?.slice(0, 3).map(Number) ?? [];
  if (parts.length === 0) return String(Number.MAX_SAFE_INTEGER);
  const [major = 0, minor = 0, patch = 0] = parts;
  return String(major * 1_000_000 + minor * 1_000 + patch);
}

const appStorePage = (path: string) => `itms-apps://apps.apple.com${path}`;
const playStorePage = (id: string) => `market://details?id=${id}`;
const helpArticle = (path: string) => `https://${sites.helpArticles}/en/articles/${path}`;

/** A page that the app shows. Without a backend of its own, the app is the demo company's, which has one in its place. */
const sitePage = (address: string, inDemo: string) =>
  buildValue("BACKEND_URL") ? address : `${pageOrigin()}/sandbox/${inDemo}`;

export const configuration: Strings = {
  BUNDLE_ID: applicationId(),
  GRAPHQL_API: graphQLPath,
  CODE_VERSION: codeVersionOf(version),
  CLIENT_VERSION: versionName,
  OSTREL_GRAPHQL_API_VERSION: "3",

  APP_STORE_LINK: appStorePage(`/us/app/id${storeIds.app.appStore}?mt=8`),
  APP_STORE_REVIEW_LINK: appStorePage(`/app/id${storeIds.app.appStore}?action=write-review`),
  PLAY_STORE_LINK: playStorePage(storeIds.app.playStore),
  SIBLING_APP_STORE_LINK: appStorePage(`/us/app/id${storeIds.siblingApp.appStore}?mt=8`),
  SIBLING_PLAY_STORE_LINK: playStorePage(storeIds.siblingApp.playStore),
  CORVENA_TRAVEL_APP_STORE_LINK: appStorePage(`/us/app/id${storeIds.travelPartner.appStore}?mt=8`),
  CORVENA_TRAVEL_PLAY_STORE_LINK: playStorePage(storeIds.travelPartner.playStore),
  GOOGLE_AUTHENTICATOR_APP_STORE_LINK: appStorePage(
    `/us/app/google-authenticator/id${storeIds.googleAuthenticator.appStore}`,
  ),
  GOOGLE_AUTHENTICATOR_PLAY_STORE_LINK: playStorePage(storeIds.googleAuthenticator.playStore),

  ATTRIBUTIONS_LINK: `${pageOrigin()}/notices.txt`, // which the build writes
  PRIVACY_POLICY_LINK: `https://${sites.company}/privacy`,
  DO_NOT_SELL_INFO_LINK: `https://${sites.company}/privacy/do-not-sell-my-personal-information`,
  TERMS_AND_CONDITIONS_LINK: sitePage(`https://${sites.company}/legal/quillora-terms-of-service`, "terms"),
  REFER_AND_EARN: `https://${sites.company}/referral/promotion`,
  TANGO_GIFT_CARDS: `https://${sites.giftCardPartner}/reward-link-united-states/`,
  TRAVEL_PERK: `https://${sites.travelPartner}/corvena/`,
  GOOGLE_TERMS_AND_CONDITIONS_LINK: `https://${sites.googlePolicies}/terms?hl=en`,
  GOOGLE_PRIVACY_POLICY_LINK: `https://${sites.googlePolicies}/privacy`,
  APPLY_FOR_CORVENA_LINK: sitePage(`https://${sites.signUp}`, "apply"),

  HELP_ARTICLES: sitePage(`https://${sites.helpArticles}/en/`, "help"),
  GETTING_STARTED_FOR_SPENDERS: `https://${sites.helpArticles}/en/collections/1000104-getting-started-for-spenders`,
  COMPROMISED_PASSWORD_ARTICLE_LINK: helpArticle("1000101-detecting-compromised-logins-in-corvena"),
  DATA_SECURITY_ARTICLE_LINK: helpArticle("1000102-keeping-your-data-safe"),
  PERSONAL_INFO_ARTICLE_LINK: helpArticle("1000103-learn-more-personal-information"),
  DEVICE_VERIFICATION_ARTICLE_LINK: helpArticle(
    "1000105-how-do-i-complete-device-verification-to-log-in-to-corvena-on-a-mobile-device",
  ),
  HOW_TRAVEL_WORKS_LINK: helpArticle("1000106-how-do-i-redeem-travel-rewards-in-corvena"),
  TOTP_MFA_INSTRUCTIONS_LINK: helpArticle("1000107-what-is-totp-mfa"),
  WHAT_IS_MFA_LINK: helpArticle("1000108-multi-factor-authentication-overview"),

  loginFailure: "Could not log in",
  userFirstName: "First name",
  userEmail: "Email",
  userFullName: "Full Name",

  DARK_MODE_SETTING_KEY: "darkModeSettingKey",
  BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY: "betaCodepushDeploymentStorageKey",
  SKIP_SHARESHEET_KEY: "skipSharesheet",
  USER_TABS: "UserTabs",
  CARD_NO_LONGER_RESET_MODAL_KEY: "cardNoLongerResetModalKey",
  CARD_FUNDS_UPDATED_MODAL_KEY: "cardFundsUpdateModalKey",

  RECEIPTS_EMAIL_ADDRESS: receiptsEmailAddress,
  DATADOG_CLIENT_TOKEN: buildValue("DATADOG_CLIENT_TOKEN") ?? "",
  DATADOG_ENVIRONMENT_NAME: environmentNameOf(applicationId()),
  DATADOG_RUM_APP_ID: buildValue("DATADOG_RUM_APP_ID") ?? "",
  GOOGLE_PLACES_API_KEY: buildValue("GOOGLE_PLACES_API_KEY") ?? "",
};

/** Without a setting, the backend answers where the app was loaded from, as the demo company does. */
export const buildBackendUrl = () => buildValue("BACKEND_URL") || `${pageOrigin()}/${graphQLPath}`;

const backendUrl = () => DevelopmentDebugger.getBackendOverrideURL() || buildBackendUrl();

/** The backend's neighbours on the same host: its address ends in the GraphQL API's part. */
const besideBackend = (path: string) => backendUrl().replace(new RegExp(`/${graphQLPath}$`), path);

/** A host named "app..." has its authentication service at "id..."; any other host serves both. */
const authUrl = () =>
  DevelopmentDebugger.getAuthOverrideURL() || besideBackend("/api/v1").replace("https://app", "https://id");

export const urls: Urls = {
  BACKEND_URL: backendUrl,
  AUTH_URL: authUrl,
  PAN_URL: () => besideBackend("/de/rest/pan"),
  PLACES_URL: () => buildValue("PLACES_URL") ?? besideBackend(""),
  MAP_TILES_ADDRESS: () => buildValue("MAP_TILES_ADDRESS") ?? besideBackend("/maps/tiles/{z}/{x}/{y}"),
  OSTREL_GRAPHQL_ENDPOINT: () => `${backendUrl()}/graphql`,
};
