/*
 * Draws a bank card whose upper left corner breaks up into three small blocks. Its outline runs
 * round the inside too.
 */
import { createIcon } from "../createIcon";

export const VirtualCardIcon = createIcon(
  "VirtualCardSVG",
  "iconPrimary",
  [
    {
      d: "M11 4H19A3 3 0 0 1 22 7V17A3 3 0 0 1 19 20H5A3 3 0 0 1 2 17V11.5H4V17A1 1 0 0 0 5 18H19A1 1 0 0 0 20 17V10H11V8H20V7A1 1 0 0 0 19 6H11ZM15 14H19V16H15ZM6 3H8.5V5H6ZM2 6H4.5V8H2ZM6 9H8.5V11H6Z",
    },
  ],
  { testID: "VirtualCardSVG" },
);
export default VirtualCardIcon;
