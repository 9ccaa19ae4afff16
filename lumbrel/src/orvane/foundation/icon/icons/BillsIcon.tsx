/*
 * Draws a sheet with two text lines standing in a folder; even-odd hollows both of them.
 */
import { createIcon } from "../createIcon";

export const BillsIcon = createIcon(
  "BillsSVG",
  "iconPrimary",
  [
    {
      d: "M8 2H21V19H16.4V21.95H3V10.95H6.7L8 12.25ZM16.4 17H19V4H10V12.75H16.4ZM12 6H17V8H12ZM13 9H17V11H13ZM5.87 12.95H5V19.95H14.4V14.75H7.67Z",
      evenOdd: true,
    },
  ],
  { testID: "BillsSVG" },
);
export default BillsIcon;
