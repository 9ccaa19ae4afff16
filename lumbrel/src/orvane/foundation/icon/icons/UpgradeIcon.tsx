/*
 * Draws an upward arrow in a rounded square. The even-odd rule hollows the square, and the arrow
 * is a path of its own.
 */
import { createIcon } from "../createIcon";

export const UpgradeIcon = createIcon(
  "UpgradeSVG",
  "iconPrimary",
  [
    {
      d: "M8 3H16A5 5 0 0 1 21 8V16A5 5 0 0 1 16 21H8A5 5 0 0 1 3 16V8A5 5 0 0 1 8 3ZM16 5H8A3 3 0 0 0 5 8V16A3 3 0 0 0 8 19H16A3 3 0 0 0 19 16V8A3 3 0 0 0 16 5Z",
      evenOdd: true,
    },
    { d: "M7.29 10.8L12 6.09L16.71 10.8L15.3 12.21L13 9.92V17H11V9.92L8.7 12.21Z" },
  ],
  { testID: "UpgradeSVG" },
);
export default UpgradeIcon;
