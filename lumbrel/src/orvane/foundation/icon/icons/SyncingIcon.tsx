/*
 * Draws a large tick and, at its lower right, two arcs that form a split circle like
 * SubscriptionIcon's.
 */
import { createIcon } from "../createIcon";

export const SyncingIcon = createIcon("SyncingSVG", "iconPrimary", [
  { d: "M3.99 8.08L8.02 12.53L16.78 3.31L18.22 4.69L7.98 15.47L2.51 9.42Z" },
  { d: "M17.92 11.19A5.5 5.5 0 0 0 11.84 19.41L13.53 18.35A3.5 3.5 0 0 1 17.41 13.12Z" },
  { d: "M15.08 21.81A5.5 5.5 0 0 0 21.16 13.59L19.47 14.65A3.5 3.5 0 0 1 15.59 19.88Z" },
]);
export default SyncingIcon;
