/*
 * Connects the app to the monitoring service and gives the rest of the app one object to report
 * through. Two conditions decide whether logs, actions, spans and errors go out: the service has
 * loaded, and the feature flag hasn't forbidden it. App events supply the user, the company, the
 * flags and the navigation, which are kept in module variables and added to spans or used to start
 * view tracking. Initialization registers the listeners at once, without waiting for the service.
 */
import { crashReporting } from "~/platform/crashReporting";
import { uuid } from "~/platform/cryptography";
import { manufacturer, model, platformVariant, systemVersion, uniqueId } from "~/platform/device";
import { initializeMonitoring, monitoring, startViewTracking, stopViewTracking } from "~/platform/monitoring";
import { networkState } from "~/platform/networkState";
import type { Attributes } from "~/platform/reportable";
import type { Navigation } from "~/platform/screens";
import { FeatureFlagsService, Strings, Urls } from "../configuration/registries";
import { ApmErrorSource, type Monitor, RumActionType } from "../core/APM";
import { gql } from "../core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/**
 * Covers the fields that the listener for user data reads below.
 */
export const TELEMETRY_USER_FRAGMENT = gql<"TelemetryUserFragment">`
  fragment TelemetryUserFragment on User {
    id
    company {
      id
    }
  }
`;

/**
 * The two start differently: nothing is sent before the service has loaded, but from then on
 * sending is allowed until a flag says otherwise.
 */
let isConnected = false;
let isAllowed = true;
const isEnabled = () => isConnected && isAllowed;

/**
 * Flags and navigation may become known in either order, so each is remembered until the other is
 * there.
 */
let areFlagsReady = false;
let navigation: Navigation | undefined;
let appContext: Attributes = {};
// Kept over a logout: what still runs then belongs to the user who started it.
let userId = "not specified";
let companyId = "not specified";

/**
 * Makes one logger for each level. Whether it may send is decided at each call, not when the
 * logger is made.
 */
const logAt =
  (level: "debug" | "info" | "warn" | "error") =>
  async (message: string, context: object = {}) => {
    if (isEnabled()) monitoring.log(level, message, { ...context });
  };

/**
 * Reads the network at the moment of the call and turns the flags into text. On Wi-Fi the
 * generation is "not applicable"; on a cellular network that doesn't tell it, "not determined".
 */
function connectionAttributes(): Attributes {
  const { type, isInternetReachable, isConnectionExpensive, cellularGeneration } = networkState();
  return {
    connectionType: type,
    isConnected: String(isInternetReachable),
    isConnectionExpensive: String(isConnectionExpensive ?? ""),
    cellularGeneration: type === "cellular" ? (cellularGeneration ?? "not determined") : "not applicable",
  };
}

/** Sends to the monitoring service. A flag can silence it, apart from requests, breadcrumbs and attributes. */
export const datadogAPM: Monitor = {
  log: {
    // Only where one developer works: anywhere else they would drown the rest.
    debug: async (message, context) => {
      if (Strings.DATADOG_ENVIRONMENT_NAME === "pellion-teamspace") await logAt("debug")(message, context);
    },
    info: logAt("info"),
    warn: logAt("warn"),
    error: logAt("error"),
  },
  async trackAction(name, context = {}, type = RumActionType.CUSTOM) {
    if (isEnabled()) monitoring.addAction(type, name, context);
  },
  async startSpan(name, context) {
    if (!isEnabled()) return "APM disabled";
    const id = uuid();
    // Later entries win. With companyId "other" and connectionType "pigeon" from the caller, the
    // span carries "other" but the real connection type.
    monitoring.startSpan(id, name, { ...appContext, companyId, userId, ...context, ...connectionAttributes() });
    return id;
  },
  async stopSpan(id, context) {
    if (isEnabled()) monitoring.finishSpan(id, { ...appContext, companyId, userId, ...context });
  },
  // Answers synchronously and without asking the flag. The key ties the later stop to this start,
  // so the caller has to keep it.
  startTrackResource(name, context) {
    const key = uuid();
    monitoring.startResource(key, "xhr", name, context);
    return key;
  },
  stopTrackResource: (key, status, size, context = {}) => monitoring.stopResource(key, status, size, context),
  async recordErrorEvent(message, stack, source = ApmErrorSource.CUSTOM) {
    // An empty stack is replaced too, not only a missing one.
    if (isEnabled()) monitoring.addError(message, source, stack || "no stack trace");
  },
  recordBreadcrumb: crashReporting.breadcrumb,
  async addAppContext(attributes) {
    // Merges into what is known, with new values replacing old ones of the same name, and then
    // sends the whole set.
    appContext = { ...appContext, ...attributes };
    monitoring.setAttributes(appContext);
  },
};

/**
 * Runs after either event. If navigation comes first, this run only updates the permission and
 * returns; the run after the flags event then starts or stops the views.
 */
async function evaluateKillSwitch() {
  const { mobileAPMEnabled } = await FeatureFlagsService.fetchFlags({ mobileAPMEnabled: true });
  // Set before the return below, so that logs and spans obey the flag even while there is no
  // navigation to track.
  isAllowed = Boolean(mobileAPMEnabled);
  if (!navigation || !areFlagsReady) return;
  if (!isAllowed) return stopViewTracking();
  startViewTracking(navigation);
  await datadogAPM.addAppContext({
    deviceModel: await model(),
    deviceManufacturer: manufacturer(),
    osVersion: systemVersion(),
    os: platformVariant(),
    deviceToken: await uniqueId(),
    versionName: Strings.CLIENT_VERSION,
    versionCode: Strings.CODE_VERSION,
  });
}

/** Without an answer, monitoring stays as it is. */
const followKillSwitch = () => void evaluateKillSwitch().catch(() => {});

export function initTelemetry(): void {
  initializeMonitoring({
    clientToken: Strings.DATADOG_CLIENT_TOKEN,
    applicationId: Strings.DATADOG_RUM_APP_ID,
    environment: Strings.DATADOG_ENVIRONMENT_NAME,
    version: `${Strings.CLIENT_VERSION}-codepush.${Strings.CODE_VERSION}`,
    backend: Urls.BACKEND_URL(),
    // The GraphQL client tells more of its requests than the service sees.
    isReportedByApp: (address) => address === Urls.OSTREL_GRAPHQL_ENDPOINT(),
  }).then(
    () => {
      // Until this runs, startSpan answers "APM disabled" and logs are dropped.
      isConnected = true;
    },
    () => {}, // the service can't be loaded now; the app goes on unmonitored
  );
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, (user) => {
    if (user.id && isEnabled()) {
      userId = user.id;
      monitoring.setUser({ id: userId });
    }
    companyId = user.company?.id || companyId;
  });
  // Clears the user at the service only. The local id stays, and spans go on carrying it until
  // another user's data replaces it.
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => monitoring.setUser({}));
  GlobalEventEmitter.addListener(GlobalEventName.FeatureFlagInitSuccess, () => {
    areFlagsReady = true;
    followKillSwitch();
  });
  GlobalEventEmitter.addListener(GlobalEventName.NavReady, (ready) => {
    navigation = ready;
    followKillSwitch();
  });
}
