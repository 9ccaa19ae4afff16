const splash = document.getElementById("splash");

let uncover = () => {};

/** Resolves as soon as somebody sees the first screen. */
export const firstScreenShown = new Promise<void>((resolve) => {
  if (splash) uncover = resolve;
  else resolve();
});

/** Takes away what index.html shows until the app is ready. */
export function hideSplash() {
  splash?.remove();
  uncover();
}
