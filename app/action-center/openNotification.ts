import { followLink } from "~/platform/address";
import type { PushData } from "~/platform/pushMessaging";
import { maybeUpdateApp } from "../core/appUpdate/availableUpdate";
import { shouldCheckForUpdate } from "../core/appUpdate/versions";
import { localPushNotification } from "../core/records/localRecords";

/** Opens what the notification is about, or the way to an update when this app is too old for it. */
export async function openNotification(userId: string, data: PushData): Promise<void> {
  const minimum = { minClientVersion: data.min_client_version, minCodeVersion: data.min_code_version };
  const openAfterUpdate = () => void localPushNotification.set(userId, { data });
  if (shouldCheckForUpdate(minimum) && (await maybeUpdateApp(openAfterUpdate))) return;
  if (data.fallback_url) followLink(data.fallback_url);
}
