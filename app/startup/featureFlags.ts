/*
 * Supplies feature flags for whoever is using the app, a signed-in user or nobody. Sign-in and
 * logout each start a new identification and store its promise in one shared variable.
 * `fetchFlags` awaits that promise before it reads any value, so callers need not know about
 * sign-in at all. The service is registered before its readiness is announced.
 */
import type { FeatureFlagsUserFragment } from "~/generated/api";
import { type FlagContext, flagValue, flush, identify } from "~/platform/featureFlags";
import { configuration, urls } from "../configuration/environment";
import { setFeatureFlagsService } from "../configuration/registries";
import { APM } from "../core/APM";
import { clockTime } from "../core/formatting/clockTime";
import { gql } from "../core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "../events";

export const FEATURE_FLAGS_USER_FRAGMENT = gql<"FeatureFlagsUserFragment">`
  fragment FeatureFlagsUserFragment on User {
    id
    companyAdmin
    budgetOwner
    userUuid
    company {
      id
      corvenaUuid
      name
      dealSource {
        id
        codeName
      }
    }
  }
`;

const nobody = "NOT_YET_LOGGED_IN";

/**
 * A function, so that the backend's address is read anew for each context.
 */
const versions = () => ({
  mobileCodeVersion: Number.parseInt(configuration.CODE_VERSION, 10),
  mobileClientVersion: configuration.CLIENT_VERSION,
  backendUrl: urls.BACKEND_URL(),
});

function contextOf({ userUuid, company }: FeatureFlagsUserFragment): FlagContext {
  // Null becomes undefined for the company's fields, and a user without a `userUuid` shares the
  // key of those who are not signed in.
  return {
    kind: "user",
    key: userUuid ?? nobody,
    companyUuid: company?.corvenaUuid ?? undefined,
    companyId: company?.id,
    companyName: company?.name ?? undefined,
    ...versions(),
  };
}

/** `fetchFlags` waits for it, so that flags are those of the user who has just signed in. It never fails. */
let latestIdentification: Promise<void> | undefined;

async function identifyUser(user: FeatureFlagsUserFragment) {
  const start = Date.now();
  // A failed identification is turned into a value, so that it is timed and tracked like a
  // successful one. The wrapper object lets `...failure` add an `error` field, while spreading
  // undefined adds nothing.
  const failure = await identify(contextOf(user)).then(
    () => undefined,
    (error: unknown) => ({ error }),
  );
  const end = Date.now();
  await APM.trackAction("Launch Darkly Identify Timer", {
    startTimer: clockTime(start),
    endTimer: clockTime(end),
    diff: end - start,
    wasSuccessfull: !failure,
    ...failure,
  });
}

async function fetchFlags<Flags extends Record<string, unknown>>(defaults: Flags): Promise<Flags> {
  // Waits for the identification that is current at the time of the call; one that starts during
  // the wait is not waited for.
  await latestIdentification;
  // Each default names a flag and is also the answer where the flag has no fitting value, so the
  // result has exactly the keys that were asked for.
  const flags = Object.entries(defaults).map(([key, fallback]) => [key, flagValue(key, fallback)]);
  return Object.fromEntries(flags) as Flags;
}

export function initFeatureFlags(): void {
  const anonymous: FlagContext = { kind: "user", key: nobody, ...versions() };
  const identifyNobody = () => {
    latestIdentification = identify(anonymous).catch(() => {});
  };
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, (user) => {
    // The promise is stored in the same step as the event, so a `fetchFlags` right after it
    // already waits for this user.
    latestIdentification = identifyUser(user);
  });
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    // Flushing comes before the switch to nobody, while the user is still the one identified.
    flush();
    identifyNobody();
  });
  setFeatureFlagsService({ setUser: identify, fetchFlags });
  identifyNobody(); // the switches that are asked for before anybody signs in
  // Must stay last: a listener may call `FeatureFlagsService.fetchFlags` at once, as the code
  // updates do, and needs the service and the first identification.
  GlobalEventEmitter.emit(GlobalEventName.FeatureFlagInitSuccess);
}
