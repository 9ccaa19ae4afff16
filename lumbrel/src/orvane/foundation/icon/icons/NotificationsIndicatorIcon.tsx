/*
 * Draws a bell with a curved line at its upper left and a dot at its upper right.
 */
import { createIcon } from "../createIcon";

/**
 * The dot has a literal colour, so it stays orange whatever iconPrimary resolves to; the other two
 * shapes name no colour of their own.
 */
export const NotificationsIndicatorIcon = createIcon(
  "NotificationsIndicatorSVG",
  "iconPrimary",
  [
    { d: "M16.8 4.8A2.4 2.4 0 1 1 21.6 4.8A2.4 2.4 0 1 1 16.8 4.8Z", color: "#F47C4A" },
    {
      d: "M3 10C3 8.2 3.49 6.56 4.36 5.21A8.36 8.36 0 0 1 8.08 2.07L8.88 3.91A6.32 6.32 0 0 0 6.04 6.29A6.86 6.86 0 0 0 5 10Z",
    },
    {
      d: "M7 12.84V10A5 5 0 0 1 11 5.1V3.6H13V5.1A5 5 0 0 1 17 10V12.84L19.37 17.01A1 1 0 0 1 18.5 18.5H15.5A3.5 3.5 0 0 1 8.5 18.5H5.5A1 1 0 0 1 4.63 17.01ZM13.5 18.5H10.5A1.5 1.5 0 0 0 13.5 18.5ZM7.22 16.5H16.78L15.13 13.59A1 1 0 0 1 15 13.1V10A3 3 0 0 0 9 10V13.1A1 1 0 0 1 8.87 13.59Z",
      evenOdd: true,
      clipEvenOdd: true,
    },
  ],
  { testID: "NotificationsIndicatorSVG" },
);
export default NotificationsIndicatorIcon;
