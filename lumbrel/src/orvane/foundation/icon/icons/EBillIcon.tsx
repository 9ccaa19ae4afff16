/*
 * Draws a page, open at the left, with two dashes and a letter e. The hole in the e runs against
 * its outer edge, which keeps it open without evenOdd.
 */
import { createIcon } from "../createIcon";

export const EBillIcon = createIcon(
  "EBillSVG",
  "iconPrimary",
  [
    {
      d: "M9.3 2H20V22H4V13.3H6V20H18V4H9.3ZM4.5 4H7V6H4.5ZM2 7H4.5V9H2ZM6 9.5H8.33C9.08 8.06 10.42 7.1 11.95 7.1C14.3 7.1 16.2 9.36 16.2 12.15A5.99 5.99 0 0 1 16.12 13.15H9.82C10.13 14.34 10.97 15.2 11.95 15.2A1.85 1.85 0 0 0 13.13 14.75L15.38 15.14C14.6 16.39 13.36 17.2 11.95 17.2C9.6 17.2 7.7 14.94 7.7 12.15A6.04 6.04 0 0 1 7.73 11.5H6ZM14.14 11.45C13.91 10.1 13.01 9.1 11.95 9.1C10.89 9.1 9.99 10.1 9.76 11.45Z",
    },
  ],
  { testID: "EBillSVG" },
);
export default EBillIcon;
