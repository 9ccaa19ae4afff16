/*
 * Draws a ring, open at the upper left, with two dashes and a letter e. The e is EBillIcon's moved
 * up by 0.5, though its hole is cut by even-odd here.
 */
import { createIcon } from "../createIcon";

export const EPaymentIcon = createIcon(
  "EPaymentSVG",
  "iconPrimary",
  [
    {
      d: "M2 12H4A8 8 0 1 0 10 4.25L9.5 2.32A10 10 0 1 1 2 12ZM5 3H7.5V5H5ZM2 6H4.4V8H2ZM6 9H8.33C9.08 7.56 10.42 6.6 11.95 6.6C14.3 6.6 16.2 8.86 16.2 11.65A5.99 5.99 0 0 1 16.12 12.65H9.82C10.13 13.84 10.97 14.7 11.95 14.7A1.85 1.85 0 0 0 13.13 14.25L15.38 14.64C14.6 15.89 13.36 16.7 11.95 16.7C9.6 16.7 7.7 14.44 7.7 11.65A6.04 6.04 0 0 1 7.73 11H6ZM14.14 10.95C13.91 9.6 13.01 8.6 11.95 8.6C10.89 8.6 9.99 9.6 9.76 10.95Z",
      evenOdd: true,
    },
  ],
  { testID: "EPaymentSVG" },
);
export default EPaymentIcon;
