import { partition } from "es-toolkit";
import { followLink } from "~/platform/address";
import type { PushData } from "~/platform/pushMessaging";
import { APM } from "../core/APM";
import { maybeUpdateApp } from "../core/appUpdate/availableUpdate";
import { shouldCheckForUpdate } from "../core/appUpdate/versions";
import { openInTab, openScreen, tabsAreThere } from "../core/navigation/openScreen";
import type { Screens } from "../core/navigation/screens";
import { localPushNotification, localThreeDS } from "../core/records/localRecords";
import { kindOf } from "./alertKinds";

const { log } = APM.forFeature("action-center");

/** Whether it names the matter to which it leads. */
function isWhole({ alert_type, resource_id }: PushData): boolean {
  const { about, isAboutOptional } = kindOf(alert_type) ?? {};
  if (!about || isAboutOptional || resource_id) return true;
  void log.warn(`Notification Missing Data: ${alert_type}`);
  return false;
}

type Way = { /** Below it lies the list of all alerts, to which it leads back. */ isOverList?: boolean };

/**
 * Opens where the alert is dealt with, or the way to an update when this app is too old for it. False when there is
 * neither.
 */
export async function openAlert(userId: string, alert: PushData, { isOverList }: Way = {}): Promise<boolean> {
  const minimum = { minClientVersion: alert.min_client_version, minCodeVersion: alert.min_code_version };
  const openAfterUpdate = () => void localPushNotification.set(userId, { data: alert });
  if (shouldCheckForUpdate(minimum) && (await maybeUpdateApp(openAfterUpdate))) {
    void log.info("Forcing Update from ALERT");
    return true;
  }
  const { featureTabScreens } = await import("../navigation/features"); // they may still be on their way
  await tabsAreThere();
  const screens = isWhole(alert) && kindOf(alert.alert_type)?.way?.(alert);
  if (!screens) return false;
  const isAnswering = alert.alert_type === "THREE_DS_CHALLENGE" && (await localThreeDS.getIsStarted());
  if (isAnswering) return true;
  const [within, above] = partition(screens, ([name]) => featureTabScreens.some((route) => route.name === name));
  if (isOverList) openInTab("HomeTab", ["home"], ["alerts"], ...(within as [keyof Screens, never][]));
  for (const [name, parameters] of isOverList ? above : screens) openScreen(name, parameters as never);
  return true;
}

/** The same for a notification that was tapped, whose link leads to whatever has no screen of its own. */
export async function openNotification(userId: string, data: PushData): Promise<void> {
  const isOpen = await openAlert(userId, data, { isOverList: !data.foreground });
  if (!isOpen && data.fallback_url) followLink(data.fallback_url);
}
