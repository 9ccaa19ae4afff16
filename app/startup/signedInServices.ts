import { once } from "es-toolkit";
import { cache } from "~/authentication/graphql/cache";
import { onAppStateChange } from "~/platform/appState";
import { CompanySwitcher } from "../core/companySwitcher/CompanySwitcher";
import { saveSkipShareSheetFlag } from "../core/sharedIn/skipShareSheet";
import { initBadgeHandler } from "./badge";
import { initPushNotifications } from "./pushNotifications";

/** What works with the data of whoever is signed in. Its code comes with the GraphQL client's, behind the first screen. */
export const startSignedInServices = once(() => {
  initBadgeHandler();
  initPushNotifications();
  // Nobody waits then. What no screen shows any more goes, and what was remembered to read the rest faster.
  onAppStateChange((state) => {
    if (state === "background") cache.gc({ resetResultCache: true });
  });
  // What was shared into the app has been dealt with in the company that is left.
  CompanySwitcher.init({ onResetCompanyContextWithAuth: () => saveSkipShareSheetFlag("true") });
});
