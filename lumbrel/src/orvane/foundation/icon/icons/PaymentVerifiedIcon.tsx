/*
 * Draws a payment card whose outline breaks off at the lower right, where a ringed tick sits.
 */
import { createIcon } from "../createIcon";

/**
 * The ring runs from radius 3.5 to 5.5, and the tick fills again inside it.
 */
export const PaymentVerifiedIcon = createIcon(
  "PaymentVerifiedSVG",
  "iconPrimary",
  [
    {
      d: "M22 11H20V9H4V16A1 1 0 0 0 5 17H9.5V19H5A3 3 0 0 1 2 16V6A3 3 0 0 1 5 3H19A3 3 0 0 1 22 6ZM4 7H20V6A1 1 0 0 0 19 5H5A1 1 0 0 0 4 6ZM5 13H9V15H5ZM10.95 16.5A5.5 5.5 0 1 1 21.95 16.5A5.5 5.5 0 1 1 10.95 16.5ZM16.45 13A3.5 3.5 0 1 0 16.45 20A3.5 3.5 0 1 0 16.45 13ZM14.96 16.08L15.66 16.78L18.24 14.2L19.3 15.26L15.66 18.9L13.9 17.14Z",
      evenOdd: true,
    },
  ],
  { testID: "PaymentVerifiedSVG" },
);
export default PaymentVerifiedIcon;
