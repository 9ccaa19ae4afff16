import { type PropsWithChildren, useCallback, useEffect, useMemo, useRef } from "react";
import { onCloseOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { mannerNow } from "../navigation/lateAnswer";
import { type AlertRequests, type Alerts, AlertsContext } from "./alertsContext";
import { type DialogHandle, QueuedDialog } from "./QueuedDialog";
import { Toaster } from "./Toaster";
import { useAlertsState } from "./useAlertsState";
import { useToasterState } from "./useToasterState";

/** What comes late would else seem to be about what somebody does now. */
const dated = (words: string) => (mannerNow().isLate ? `Earlier: ${words}` : words);

/** A toast says in one text what has failed and, last, what to do about it. */
function explained(text: string) {
  const { reason } = mannerNow();
  return reason ? `${text.replace(/[^.]*\btry again\b.*$/i, "").replace(/\w$/, "$&.")} ${reason}`.trim() : text;
}

/** Lets every screen below it show toasts and dialogs, which lie above all of them. */
export function AlertsProvider({ children }: PropsWithChildren) {
  const { toasts, queueToast, advanceQueue } = useToasterState();
  const { currentAlert, queueAlert, endAlert, dropAlerts } = useAlertsState();

  const dialog = useRef<DialogHandle>(null);
  const holdDialog = useCallback((handle: DialogHandle | null) => {
    dialog.current = handle;
  }, []);
  useEffect(() => {
    if (currentAlert) dialog.current?.show();
  }, [currentAlert]);
  // Some tell their answer first and fade out then: they stay until another one comes.
  const latest = useRef(currentAlert);
  latest.current = currentAlert ?? latest.current;
  const shownAlert = latest.current?.type === "interruptDialog" ? currentAlert : latest.current;
  useEffect(
    () =>
      onCloseOverlays(() => {
        latest.current = undefined;
        dropAlerts();
      }),
    [dropAlerts],
  );

  const alerts = useMemo<Alerts>(() => {
    const unlessSilent =
      <Request,>(show: (request: Request) => void) =>
      (request: Request) =>
        mannerNow().isSilent ? undefined : show(request);
    const alert = ({ title, message, onConfirm }: AlertRequests["alert"]) =>
      queueAlert("alert", { title: dated(title), message: mannerNow().reason ?? message, onConfirm });
    return {
      showToast: unlessSilent((toast) => queueToast({ ...toast, text: dated(explained(toast.text)) })),
      showCriticalAlert: unlessSilent(alert),
      showCriticalDecision: unlessSilent((decision) =>
        // What it offers is another try.
        mannerNow().reason ? alert({ ...decision, onConfirm: decision.onDismiss }) : queueAlert("decision", decision),
      ),
      showConfirmationDialog: unlessSilent((confirmation) => queueAlert("confirmation", confirmation)),
      showInterruptDialog: unlessSilent((interruption) => queueAlert("interruptDialog", interruption)),
      dismissInterruptDialog: () => void dialog.current?.dismiss?.(),
    };
  }, [queueToast, queueAlert]);

  return (
    <AlertsContext value={alerts}>
      {children}
      <Toaster queuedToasts={toasts} advanceQueue={advanceQueue} />
      {shownAlert && <QueuedDialog ref={holdDialog} alert={shownAlert} onEnd={() => endAlert(shownAlert)} />}
    </AlertsContext>
  );
}
