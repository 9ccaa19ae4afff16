/** Shows a number on the app's icon, none for 0. Browsers without badges and numbers that aren't finite are passed over. */
export function setBadge(count: number): void {
  if (Number.isFinite(count)) void navigator.setAppBadge?.(count).catch(() => undefined);
}
