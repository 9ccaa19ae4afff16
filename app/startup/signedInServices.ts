import { once } from "es-toolkit";
import { CompanySwitcher } from "../core/companySwitcher/CompanySwitcher";
import { saveSkipShareSheetFlag } from "../core/sharedIn/skipShareSheet";
import { initBadgeHandler } from "./badge";
import { initPushNotifications } from "./pushNotifications";

/** What works with the data of whoever is signed in. Its code comes with the GraphQL client's, behind the first screen. */
export const startSignedInServices = once(() => {
  initBadgeHandler();
  initPushNotifications();
  // What was shared into the app has been dealt with in the company that is left.
  CompanySwitcher.init({ onResetCompanyContextWithAuth: () => saveSkipShareSheetFlag("true") });
});
