import type { ReactElement } from "react";
import { windowSize } from "~/platform/windowSize";
import { navigationRef } from "../navigation/navigationRef";
import { openScreen } from "../navigation/openScreen";

export interface CorvenaAlertButton {
  /** An entry without a label isn't shown. */
  text?: string;
  style?: "default" | "cancel" | "destructive";
  /** Called when the dialog is gone. */
  onPress?(): void;
}

type Content = string | ReactElement;

export interface CorvenaAlertParams {
  title: Content;
  message?: Content | (() => Content);
  buttons?: CorvenaAlertButton[];
}

type Arguments = [
  title: CorvenaAlertParams["title"],
  message?: CorvenaAlertParams["message"],
  buttons?: CorvenaAlertParams["buttons"],
];

function hasWindow() {
  const { width, height } = windowSize();
  return width > 0 && height > 0;
}

/**
 * Asks something in a dialog above the current screen, from anywhere in the app. One that is open already gets the new
 * content. Returns whether that was possible: the buttons are never pressed otherwise.
 */
export function CorvenaAlert(...[title, message, buttons]: Arguments): boolean {
  if (!hasWindow() || !navigationRef.isReady()) return false;
  openScreen("CorvenaAlertDialog", { title, message, buttons });
  return true;
}

/** The same for screens. */
export const useCorvenaAlert = (): ((...alert: Arguments) => void) => CorvenaAlert;
