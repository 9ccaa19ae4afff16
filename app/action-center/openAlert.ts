import { followLink } from "~/platform/address";
import type { PushData } from "~/platform/pushMessaging";
import { APM } from "../core/APM";
import { maybeUpdateApp } from "../core/appUpdate/availableUpdate";
import { shouldCheckForUpdate } from "../core/appUpdate/versions";
import { wayTo } from "../core/navigation/openScreen";
import { localPushNotification, localThreeDS } from "../core/records/localRecords";
import type { AlertType } from "../core/schemaEnums";

/** The screens on which alerts are answered. One whose feature this app lacks isn't opened. */
const waysToAlerts: { [type in AlertType]?: (alert: PushData) => (() => void) | undefined } = {
  SUSPICIOUS_TRANSACTION({ alert_id: alertId = "" }) {
    const open = wayTo("transactionVerifyFlow");
    return open && (() => open({ screen: "transactionVerify", params: { alertId } }));
  },
  THREE_DS_CHALLENGE({ alert_id: alertId = "", resource_id: acsTransactionId = "", foreground }) {
    const open = wayTo(foreground ? "transactionVerify3dsBottomSheet" : "transactionVerify3dsScreen");
    return open && (() => open({ acsTransactionId, alertId }));
  },
};

/** Opens the alert's screen, or the way to an update when this app is too old for it. False when there is neither. */
export async function openAlert(userId: string, alert: PushData): Promise<boolean> {
  const minimum = { minClientVersion: alert.min_client_version, minCodeVersion: alert.min_code_version };
  const openAfterUpdate = () => void localPushNotification.set(userId, { data: alert });
  if (shouldCheckForUpdate(minimum) && (await maybeUpdateApp(openAfterUpdate))) {
    void APM.forFeature("action-center").log.info("Forcing Update from ALERT");
    return true;
  }
  await import("../navigation/features"); // which bring these screens, and may still be on their way
  const open = waysToAlerts[alert.alert_type as AlertType]?.(alert);
  if (!open) return false;
  const isAnswering = alert.alert_type === "THREE_DS_CHALLENGE" && (await localThreeDS.getIsStarted());
  if (!isAnswering) open();
  return true;
}

/** The same for a notification that was tapped, whose link leads to whatever has no screen of its own. */
export async function openNotification(userId: string, data: PushData): Promise<void> {
  if (!(await openAlert(userId, data)) && data.fallback_url) followLink(data.fallback_url);
}
