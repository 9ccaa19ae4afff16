import { useCallback, useState } from "react";
import type { AlertRequests } from "./alertsContext";

export type QueuedAlert = {
  [Type in keyof AlertRequests]: { id: number; type: Type; props: AlertRequests[Type] };
}[keyof AlertRequests];

let lastId = 0;

/** The dialog that is open, and those that wait for it to be answered. */
export function useAlertsState() {
  const [alerts, setAlerts] = useState<QueuedAlert[]>([]);
  const queueAlert = useCallback(<Type extends keyof AlertRequests>(type: Type, props: AlertRequests[Type]) => {
    lastId += 1;
    const alert = { id: lastId, type, props } as QueuedAlert;
    setAlerts((queued) => [...queued, alert]);
  }, []);
  /** A dialog that reports its end twice ends no other one. */
  const endAlert = useCallback(
    (ended: QueuedAlert) => setAlerts((queued) => queued.filter((alert) => alert !== ended)),
    [],
  );
  const dropAlerts = useCallback(() => setAlerts([]), []);
  return { currentAlert: alerts[0], queueAlert, endAlert, dropAlerts };
}
