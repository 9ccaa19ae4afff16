import { currentAppState } from "~/platform/appState";
import { whenIdle } from "~/platform/idle";
import { BadgeHandler } from "../core/badge/BadgeHandler";
import { keepFresh } from "../core/graphql/freshness";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser } from "../user/loggedInUser";

/** Counts what waits for the signed-in user, also after each change and whenever they come back to the app. */
export function initBadgeHandler() {
  keepFresh({
    isSeen: () => currentAppState() === "active",
    reload: async () => !loggedInUser.get() || BadgeHandler.updateBadge(),
  });
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, async () => {
    await whenIdle(); // the home tab is being drawn
    if (loggedInUser.get()) BadgeHandler.onLogin();
  });
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => BadgeHandler.onLogout());
  BadgeHandler.init();
}
