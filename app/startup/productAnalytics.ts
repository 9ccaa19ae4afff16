/*
 * Reports to product analytics who uses the app and what they do. A session starts when the user's
 * data arrives and ends at logout; in between, other code tracks events through the registered
 * service. The listeners are added before the service is set up.
 */
import type { ProductAnalyticsUserFragment } from "~/generated/api";
import { buildValue } from "~/platform/buildConfiguration";
import { productAnalytics, setUpProductAnalytics } from "~/platform/productAnalytics";
import { type ProductAnalytics, setProductAnalytics } from "../configuration/registries";
import { gql } from "../core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "../events";

export const PRODUCT_ANALYTICS_USER_FRAGMENT = gql<"ProductAnalyticsUserFragment">`
  fragment ProductAnalyticsUserFragment on User {
    id
    displayName
    email
    budgetOwner
    primaryRole
    company {
      id
      name
    }
  }
`;

/**
 * Without a company the account's id is an empty string and its name undefined. `budgetOwner`
 * counts only when it is exactly true, so null is sent as false.
 */
const sessionOf = ({ id, email, displayName, primaryRole, budgetOwner, company }: ProductAnalyticsUserFragment) => ({
  visitorId: id,
  accountId: company?.id ?? "",
  visitorData: { email, name: displayName, role: primaryRole, budgetowner: budgetOwner === true },
  accountData: { companyname: company?.name },
});

/**
 * `setUser` and `onLogout` are handed to the emitter as bare functions, so the methods here must
 * do without `this`.
 */
const service: ProductAnalytics = {
  init() {
    const key = buildValue("PENDO_KEY");
    if (!key) console.warn("Pendo key was not available in Config");
    // A missing key only leads to a warning: setup is still called with it, and the service is
    // registered all the same.
    setUpProductAnalytics(key);
  },
  setUser: (user) => productAnalytics.startSession(sessionOf(user)),
  onLogout: () => productAnalytics.endSession(),
  track: (name, parameters = {}) => productAnalytics.track(name, parameters),
};

export function initProductAnalytics(): void {
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, service.setUser);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, service.onLogout);
  service.init();
  setProductAnalytics(service);
}
