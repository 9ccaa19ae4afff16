/*
 * Draws an upright rounded phone outline with a small block near the bottom of its screen hole.
 */
import { createIcon } from "../createIcon";

export const MobileIcon = createIcon("MobileSVG", "iconPrimary", [
  {
    d: "M6 5A3 3 0 0 1 9 2h6a3 3 0 0 1 3 3V19a3 3 0 0 1-3 3H9a3 3 0 0 1-3-3ZM8 19a1 1 0 0 0 1 1h6a1 1 0 0 0 1-1V5a1 1 0 0 0-1-1H9A1 1 0 0 0 8 5ZM10.8 16.1h2.4v2H10.8Z",
    evenOdd: true,
  },
]);
export default MobileIcon;
