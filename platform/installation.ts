/** Registers the service worker, which keeps the built app on the phone. Without one the app works all the same. */
export function keepAppOnThePhone() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  navigator.serviceWorker.register("/sw.js", { updateViaCache: "none" }).catch((error) => {
    console.warn("The app can't be kept on this phone", error);
  });
}
