import type { ReactElement } from "react";

type AlertButton = { text: string; style: "default" | "cancel" | "destructive"; onPress: () => void };

/** Shows a dialog over the app. Returns whether that was possible: its buttons are never pressed otherwise. */
type ShowAlert = (title: string, message: string | (() => ReactElement), buttons: AlertButton[]) => boolean;

let installed: ShowAlert = () => false;

export function setShowAlert(showAlert: ShowAlert): void {
  installed = showAlert;
}

export const showAlert: ShowAlert = (...alert) => installed(...alert);
