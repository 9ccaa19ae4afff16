import { type ComponentProps, createContext, useContext } from "react";
import type { ConfirmationDialogProps } from "~/lumbrel/src/orvane/patterns/confirmation-dialog/ConfirmationDialog";
import type { CriticalMessageProps } from "~/lumbrel/src/orvane/patterns/critical-message/CriticalMessageBase";
import type { InterruptDialog } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import type { ToastType } from "~/lumbrel/src/vessra/modals/Toast";

export interface ToastRequest {
  text: string;
  type?: ToastType;
  /** Milliseconds for which it rests on the screen: 2,500 unless said otherwise. */
  duration?: number;
  /** Gives the toast a button that runs this. */
  action?(): void;
  actionText?: string;
}

/** What a caller says of each kind of dialog. */
export interface AlertRequests {
  alert: Pick<CriticalMessageProps, "title" | "message" | "onConfirm">;
  decision: Omit<CriticalMessageProps, "ref">;
  confirmation: ConfirmationDialogProps;
  /** Its `actions` close it by `dismissInterruptDialog`: nothing else does. */
  interruptDialog: Omit<ComponentProps<typeof InterruptDialog>, "ref" | "preventAutoShow" | "navigationDismiss"> & {
    navigationDismiss?(): void;
  };
}

/** Feedback that belongs to no single screen. Dialogs open one after another, in the order in which they were asked for. */
export interface Alerts {
  showToast(toast: ToastRequest): void;
  showCriticalAlert(alert: AlertRequests["alert"]): void;
  showCriticalDecision(decision: AlertRequests["decision"]): void;
  showConfirmationDialog(confirmation: AlertRequests["confirmation"]): void;
  showInterruptDialog(dialog: AlertRequests["interruptDialog"]): void;
  dismissInterruptDialog(): void;
}

const nothing = () => {};

export const AlertsContext = createContext<Alerts>({
  showToast: nothing,
  showCriticalAlert: nothing,
  showCriticalDecision: nothing,
  showConfirmationDialog: nothing,
  showInterruptDialog: nothing,
  dismissInterruptDialog: nothing,
});

export const useShowAlerts = () => useContext(AlertsContext);
export const useShowToast = () => useShowAlerts().showToast;
