/*
 * Draws a ring open on the left and an arrow that enters through the gap, pointing right.
 */
import { createIcon } from "../createIcon";

export const PaymentsInIcon = createIcon(
  "PaymentsInSVG",
  "iconPrimary",
  [
    { d: "M6.44 20.31A10 10 0 1 0 6.44 3.69L7.55 5.35A8 8 0 1 1 7.55 18.65Z" },
    { d: "M11.7 7.29L16.41 12L11.7 16.71L10.29 15.3L12.58 13H2V11H12.58L10.29 8.7Z" },
  ],
  { testID: "PaymentsInSVG" },
);
export default PaymentsInIcon;
