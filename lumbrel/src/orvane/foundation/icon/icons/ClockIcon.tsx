/*
 * Draws a ring with two clock hands filled inside its even-odd hole.
 */
import { createIcon } from "../createIcon";

export const ClockIcon = createIcon("ClockSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM12 20A8 8 0 0 0 12 4a8 8 0 0 0 0 16ZM13 6v6h3v2H11V6Z",
    evenOdd: true,
  },
]);
export default ClockIcon;
