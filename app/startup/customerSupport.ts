import { open } from "~/platform/links";
import { setCustomerSupport } from "../configuration/registries";
import { supportContact } from "../configuration/settings";
import { openScreen } from "../core/navigation/openScreen";

const nothing = async () => {};

/** There is no support chat: help lies in the app's own help centre, and people write an e-mail. */
export function initCustomerSupport(): void {
  setCustomerSupport({
    showSalesforceIntegration: true,
    setUser: nothing,
    updateUser: nothing,
    clearUser: nothing,
    displayArticle: nothing,
    contactSupport: (message = "") =>
      open(`mailto:${supportContact.email}${message && `?body=${encodeURIComponent(message)}`}`),
    logEvent: nothing,
    openHelpArticles: () => openScreen("helpCenter"),
  });
}
