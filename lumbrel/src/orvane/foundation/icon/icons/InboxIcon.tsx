/*
 * Draws an inbox tray with sloping shoulders; an upper and a lower hole leave the notched shelf
 * standing as a band between them.
 */
import { createIcon } from "../createIcon";

export const InboxIcon = createIcon(
  "InboxSVG",
  "iconPrimary",
  [
    {
      d: "M5.9 4H18.1L22 10.8V20H2V10.8ZM16.94 6H7.06L4.76 10H9.65V12.5A1 1 0 0 0 10.65 13.5H13.4A1 1 0 0 0 14.4 12.5V10H19.24ZM4 12V18H20V12H16.4V12.5A3 3 0 0 1 13.4 15.5H10.65A3 3 0 0 1 7.65 12.5V12Z",
      evenOdd: true,
    },
  ],
  { testID: "InboxSVG" },
);
export default InboxIcon;
