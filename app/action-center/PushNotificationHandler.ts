import { Auth } from "~/authentication/Auth";
import { listenToPushes, takeTappedNotification } from "~/platform/pushMessaging";
import { APM } from "../core/APM";
import { BadgeHandler } from "../core/badge/BadgeHandler";
import { CompanySwitcher } from "../core/companySwitcher/CompanySwitcher";
import { noteForeignChange } from "../core/graphql/freshness";
import { localPushNotification } from "../core/records/localRecords";
import { GlobalEventEmitter } from "../events";
import { checkForUrgentAlerts, urgentType } from "./checkForUrgentAlerts";
import { openNotification } from "./openAlert";

const { log } = APM.forFeature("action-center");

let stopHearing: (() => void) | undefined;

/** Opens what waits for this user: what was tapped just now or before the sign-in, or what an update came before. */
async function openWaiting(userId: string) {
  const tapped = await takeTappedNotification();
  const owner = tapped?.user_id || userId;
  if (tapped) await localPushNotification.set(owner, { data: tapped });
  // Another company of the same person loads the app anew, which then finds it. Anybody else has to sign in for theirs.
  if (owner !== userId) return CompanySwitcher.switchCompanies({ userId: owner });

  const waiting = await localPushNotification.get(userId);
  if (!waiting) return;
  await localPushNotification.set(userId);
  await openNotification(userId, waiting.data);
}

/** Leads from a notification to what it is about, for as long as its reader is signed in. */
export const PushNotificationHandler = {
  initForegroundService(userId: string): void {
    PushNotificationHandler.stopListeners();
    const open = () => {
      // Behind the lock it stays where it is until the user has unlocked the app.
      if (!Auth.isAppOpen) return;
      openWaiting(userId).catch((error) => log.warn("A notification could not be opened", { error }));
    };
    const stopPushes = listenToPushes({
      onReceived({ unhandled_alerts_count = 0, alert_type }) {
        BadgeHandler.updateUnhandledAlertsCache(Number(unhandled_alerts_count));
        noteForeignChange();
        if (alert_type === urgentType) void checkForUrgentAlerts();
      },
      onTapped: open,
    });
    const unlocking = GlobalEventEmitter.addListener("auth/loggedIn", open);
    stopHearing = () => {
      stopPushes();
      unlocking.remove();
    };
    open();
  },

  stopListeners(): void {
    stopHearing?.();
    stopHearing = undefined;
  },
};
