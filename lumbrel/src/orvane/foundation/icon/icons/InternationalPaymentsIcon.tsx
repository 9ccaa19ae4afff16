/*
 * Draws a globe as a solid disc of radius 10 with three regions cut out of it.
 */
import { createIcon } from "../createIcon";

/**
 * The cutouts' curved edges run at radius 8, which leaves a rim 2 units wide.
 */
export const InternationalPaymentsIcon = createIcon(
  "InternationalPaymentsSVG",
  "iconPrimary",
  [
    {
      d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM8.07 5.03L11.27 10.38L11.5 10.26V8.57L15.78 4.95A8.01 8.01 0 0 0 8.07 5.03ZM6.46 6.23A8 8 0 0 0 11.8 20L10.9 16L16.2 13.3L18.9 16L18.92 16.02A8 8 0 0 0 17.46 6.15L17.4 6.2L13.5 9.5V11.5L10.5 13ZM13.8 19.8A7.99 7.99 0 0 0 17.69 17.62L17.49 17.42L15.81 15.74L13.19 17.08L13.75 19.56Z",
      evenOdd: true,
    },
  ],
  { testID: "InternationalPaymentsSVG" },
);
export default InternationalPaymentsIcon;
