import { useCallback, useState } from "react";
import type { ToastRequest } from "./alertsContext";

/** The toast that is shown and the one that waits for it to leave. A third one takes the place of the waiting one. */
export function useToasterState() {
  const [toasts, setToasts] = useState<ToastRequest[]>([]);
  const queueToast = useCallback((toast: ToastRequest) => setToasts((queued) => [...queued.slice(0, 1), toast]), []);
  const advanceQueue = useCallback(() => setToasts((queued) => queued.slice(1)), []);
  return { toasts, queueToast, advanceQueue };
}
