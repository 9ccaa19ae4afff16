/*
 * Draws a zigzag trend line that rises to an arrow corner at the upper right, with a separate
 * straight baseline below it.
 */
import { createIcon } from "../createIcon";

export const ReportsIcon = createIcon(
  "ReportsSVG",
  "iconPrimary",
  [
    {
      d: "M4.32 11.61L7.27 13.93L10.25 10.54A1 1 0 0 1 11.47 10.32L13.61 11.46L16.22 6.84L13.88 7.92L13.03 6.11L19.11 3.29L21.93 9.37L20.12 10.21L18.54 6.81L14.87 13.29A1 1 0 0 1 13.53 13.68L11.23 12.46L8.15 15.96A1 1 0 0 1 6.78 16.09L3.08 13.19Z",
    },
    { d: "M3 19H21.5V21H3Z" },
  ],
  { testID: "ReportsSVG" },
);
export default ReportsIcon;
