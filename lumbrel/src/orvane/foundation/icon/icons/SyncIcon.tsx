/*
 * Draws two circular arrows chasing each other; the second is the first turned by half a circle
 * around (12, 12).
 */
import { createIcon } from "../createIcon";

export const SyncIcon = createIcon(
  "SyncSVG",
  "iconPrimary",
  [
    { d: "M20 6V3.5H22V10H15.5V8H18.93A8 8 0 0 0 4.32 9.77L2.4 9.21A10 10 0 0 1 20 6Z" },
    { d: "M4 18V20.5H2V14H8.5V16H5.07A8 8 0 0 0 19.68 14.23L21.6 14.79A10 10 0 0 1 4 18Z" },
  ],
  { testID: "SyncSVG" },
);
export default SyncIcon;
