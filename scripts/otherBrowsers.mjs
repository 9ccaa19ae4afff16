// The browsers beside Chromium that people have on their phones: Firefox, and WebKit, which every iPhone's browser is.
import { findProgram, installPackages } from "./programs.mjs";

/** Their programs, as far as they are on this machine. WebKit has no mode without a screen, so it gets Xvfb's. */
export const findOtherBrowsers = () => ({
  firefox: findProgram("firefox-esr", "firefox"),
  webKit: findProgram("Xvfb") && findProgram("WebKitWebDriver"),
});

/** Installs what is missing, or says that a journey is left out. */
export function wantOtherBrowsers() {
  const isComplete = () => Object.values(findOtherBrowsers()).every(Boolean);
  if (isComplete()) return;
  console.log("Installing Firefox and WebKit for the tests.");
  installPackages("firefox-esr", "webkit2gtk-driver", "xvfb");
  if (!isComplete()) console.log("Without Firefox or WebKit (Debian's webkit2gtk-driver), their journeys are skipped.");
}
