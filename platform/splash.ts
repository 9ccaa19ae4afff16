/** Takes away what index.html shows until the app is ready. */
export function hideSplash() {
  document.getElementById("splash")?.remove();
}
