/*
 * Draws a telephone handset with a hole at each end, while the curved grip between them stays
 * solid.
 */
import { createIcon } from "../createIcon";

export const PhoneIcon = createIcon("PhoneSVG", "iconPrimary", [
  {
    d: "M2.1 2H8.6L9.8 7.4L6.4 10.75a18.1 18.1 0 0 0 6.85 6.85l3.35-3.4L22 15.4v6.5A20 20 0 0 1 2.1 2ZM4.232 4A17.994 17.994 0 0 0 5.511 8.818L7.607 6.753L6.996 4ZM20 17.004l-2.753-.611l-2.065 2.096A17.995 17.995 0 0 0 20 19.768Z",
    evenOdd: true,
  },
]);
export default PhoneIcon;
