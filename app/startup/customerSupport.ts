import { setCustomerSupport } from "../configuration/registries";
import { wayTo } from "../core/navigation/openScreen";

const nothing = async () => {};

/** There is no support chat: help lies in the app's own help centre. */
export function initCustomerSupport(): void {
  setCustomerSupport({
    showSalesforceIntegration: true,
    setUser: nothing,
    updateUser: nothing,
    clearUser: nothing,
    displayArticle: nothing,
    contactSupport: nothing,
    logEvent: nothing,
    openHelpArticles: () => wayTo("helpCenter")?.(),
  });
}
