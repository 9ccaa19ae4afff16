/*
 * Draws a wallet with a bar showing above its front. One outline runs round the outside and the
 * inside.
 */
import { createIcon } from "../createIcon";

export const WalletIcon = createIcon(
  "WalletSVG",
  "iconPrimary",
  [
    {
      d: "M16 5H5A1 1 0 0 0 4 6V18A1 1 0 0 0 5 19H18A1 1 0 0 0 19 18V11H5.5V6H7.5V9H19A2 2 0 0 1 21 11V18A3 3 0 0 1 18 21H5A3 3 0 0 1 2 18V6A3 3 0 0 1 5 3H16ZM9 6H18V8H9Z",
    },
  ],
  { testID: "WalletSVG" },
);
export default WalletIcon;
