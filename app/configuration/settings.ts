/**
 * What differs between those who run Corvena and is no secret: the hosts that links lead to, ids in the app stores and
 * addresses. Keys and the backend's address are given to the build (`~/platform/buildConfiguration`).
 */

export const sites = {
  company: "www.quillora.example",
  helpArticles: "help.corvena.example",
  helpCentre: "support.quillora.example",
  signUp: "apply.corvena.example",
  disputeForms: "forms.corvena.example",
  travelPartner: "www.travel-partner.example",
  giftCardPartner: "www.gift-card-partner.example",
  googlePolicies: "policies.google.com",
  carrier: "www.parcel-carrier.example",
  monitoringConsole: "app.datadoghq.com",
};

export const storeIds = {
  app: { appStore: "1000000001", playStore: "com.corvena.mobile" },
  siblingApp: { appStore: "1000000003", playStore: "com.ledrin.mobile" },
  travelPartner: { appStore: "1000000002", playStore: "com.corvena.travel" },
  googleAuthenticator: { appStore: "388497605", playStore: "com.google.android.apps.authenticator2" },
};

export const receiptsEmailAddress = "receipts@corvena.example";

/**
 * The backend host of a developer's own space, used by development builds alone. It begins with "app" as every
 * backend host does: the authentication service's name is made from it.
 */
export const developerSpaceHost = (space: string) => `app-${space}.spaces.corvena.example`;

/** Whom people turn to when signing in fails for no reason that the app could tell. */
export const supportContact = {
  email: "support@corvena.example",
  phone: { national: "(415)\u00a0555-0100", international: "+14155550100" },
};
