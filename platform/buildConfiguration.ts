/**
 * Values given to the build as environment variables, each under its name here with `VITE_` before it.
 * They are named one by one because reading the environment by a computed name would put all of it into the bundle.
 */
const readValues = () => ({
  /** The backend's address, ending in "/gw". */
  BACKEND_URL: import.meta.env.VITE_BACKEND_URL,
  APPLICATION_ID: import.meta.env.VITE_APPLICATION_ID,
  SIMULATED_BIOMETRY: import.meta.env.VITE_SIMULATED_BIOMETRY,
  BUGSNAG_API_KEY: import.meta.env.VITE_BUGSNAG_API_KEY,
  DATADOG_CLIENT_TOKEN: import.meta.env.VITE_DATADOG_CLIENT_TOKEN,
  DATADOG_RUM_APP_ID: import.meta.env.VITE_DATADOG_RUM_APP_ID,
  GOOGLE_PLACES_API_KEY: import.meta.env.VITE_GOOGLE_PLACES_API_KEY,
  /** Where the search for places is passed on: its service answers no web pages. Without it, the backend's host does so. */
  PLACES_URL: import.meta.env.VITE_PLACES_URL,
  /** Where the pictures lie that maps are made of: "https://.../{z}/{x}/{y}.png". Without it, the backend's host has them. */
  MAP_TILES_ADDRESS: import.meta.env.VITE_MAP_TILES_ADDRESS,
  LAUNCH_DARKLY_MOBILE_KEY: import.meta.env.VITE_LAUNCH_DARKLY_MOBILE_KEY,
  PENDO_KEY: import.meta.env.VITE_PENDO_KEY,
  /** Where the analytics service's own script lies. */
  PENDO_SCRIPT: import.meta.env.VITE_PENDO_SCRIPT,
  /** The push service's options as JSON: `apiKey`, `projectId`, `appId`, `messagingSenderId` and `vapidKey`. */
  FIREBASE_OPTIONS: import.meta.env.VITE_FIREBASE_OPTIONS,
  TMX_ORG_ID: import.meta.env.VITE_TMX_ORG_ID,
  IOS_CODEPUSH_DEPLOY_KEY: import.meta.env.VITE_IOS_CODEPUSH_DEPLOY_KEY,
  ANDROID_CODEPUSH_DEPLOY_KEY: import.meta.env.VITE_ANDROID_CODEPUSH_DEPLOY_KEY,
  /** The update service's API; without it, it is asked for where the app was loaded from. */
  UPDATE_SERVICE_URL: import.meta.env.VITE_UPDATE_SERVICE_URL,
  // These two open the update service to whoever reads the bundle, so that a released one never holds them.
  CODEPUSH_DEV_ACCESS_TOKEN_IOS: import.meta.env.DEV ? import.meta.env.VITE_CODEPUSH_DEV_ACCESS_TOKEN_IOS : undefined,
  CODEPUSH_DEV_ACCESS_TOKEN_ANDROID: import.meta.env.DEV
    ? import.meta.env.VITE_CODEPUSH_DEV_ACCESS_TOKEN_ANDROID
    : undefined,
});

type BuildValueName = keyof ReturnType<typeof readValues>;

/** The value the build was given under this name; an empty one counts as missing. */
export function buildValue(name: BuildValueName): string | undefined {
  return readValues()[name] || undefined;
}
