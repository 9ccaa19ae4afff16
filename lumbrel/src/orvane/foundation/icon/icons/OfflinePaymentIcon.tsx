/*
 * Draws a banknote with a zero in the middle; its outline is broken at the upper right to make
 * room for a tick.
 */
import { createIcon } from "../createIcon";

export const OfflinePaymentIcon = createIcon(
  "OfflinePaymentSVG",
  "iconPrimary",
  [
    {
      d: "M2 5H18V7H4V17H20V12.5H22V19H2ZM17.21 8.67L18.21 9.67L21.29 6.6L22.7 8.01L18.21 12.5L15.8 10.09ZM12 8A3 3 0 0 1 15 11V13A3 3 0 0 1 9 13V11A3 3 0 0 1 12 8ZM13 11A1 1 0 0 0 11 11V13A1 1 0 0 0 13 13ZM5.5 10.5H7.5V13.5H5.5Z",
      evenOdd: true,
    },
  ],
  { testID: "OfflinePaymentSVG" },
);
export default OfflinePaymentIcon;
