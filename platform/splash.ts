let uncover = () => {};

/** Resolves as soon as somebody sees the first screen. */
export const firstScreenShown = new Promise<void>((resolve) => {
  if (document.getElementById("splash")) uncover = resolve;
  else resolve();
});

/** Takes away what index.html shows until the app is ready. */
export function hideSplash() {
  document.getElementById("splash")?.remove();
  uncover();
}
