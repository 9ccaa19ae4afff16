/*
 * Shows toasts and dialogs through the real provider, without anybody having to press something
 * first. Each story passes a request to a small component below the provider, which makes it once
 * mounted and draws nothing itself.
 */
import { useEffect } from "react";
import { ResetIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/ResetIcon";
import { type Alerts, AlertsProvider, ToastType, useShowAlerts } from "..";

export default { title: "Pellion/Toasts and dialogs" };

function Asking({ ask }: { ask(alerts: Alerts): void }) {
  const alerts = useShowAlerts();
  // An effect, since asking changes the provider's state, which mustn't happen during a render.
  useEffect(() => ask(alerts), [ask, alerts]);
  return null;
}

const story = (ask: (alerts: Alerts) => void) => () => (
  <AlertsProvider>
    <Asking ask={ask} />
  </AlertsProvider>
);

/**
 * A minute instead of the usual 2.5 seconds, so that the toast stays long enough to look at.
 */
export const Toast = story(({ showToast }) => showToast({ text: "Budget saved", duration: 60_000 }));
export const ErrorToast = story(({ showToast }) =>
  showToast({ text: "Unable to reset MFA.", type: ToastType.ERROR, duration: 60_000 }),
);
export const ToastWithAction = story(({ showToast }) =>
  showToast({ text: "Transaction moved", actionText: "Undo", action() {}, duration: 60_000 }),
);
export const CriticalAlert = story(({ showCriticalAlert }) =>
  showCriticalAlert({ title: "Error", message: "Something went wrong. Please try again later." }),
);
export const Confirmation = story(({ showConfirmationDialog }) =>
  showConfirmationDialog({
    title: "Resetting your multi-factor authentication will require you to set it up again next time you log in.",
    confirmButtonLabel: "Reset MFA",
    confirmIcon: ResetIcon,
    // Does nothing itself, yet confirming still closes the dialog, because the queue moves on
    // after the callback.
    onConfirm() {},
  }),
);
