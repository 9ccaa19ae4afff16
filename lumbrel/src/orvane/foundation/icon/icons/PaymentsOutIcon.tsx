/*
 * Draws a ring open on the right and an arrow that starts inside and points out through the gap.
 */
import { createIcon } from "../createIcon";

export const PaymentsOutIcon = createIcon(
  "PaymentsOutSVG",
  "iconPrimary",
  [
    { d: "M17.56 3.69A10 10 0 1 0 17.56 20.31L16.45 18.65A8 8 0 1 1 16.45 5.35Z" },
    { d: "M17.2 7.29L21.91 12L17.2 16.71L15.79 15.3L18.08 13H7.5V11H18.08L15.79 8.7Z" },
  ],
  { testID: "PaymentsOutSVG" },
);
export default PaymentsOutIcon;
