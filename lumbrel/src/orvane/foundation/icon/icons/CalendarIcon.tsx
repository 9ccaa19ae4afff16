/*
 * Draws a calendar page showing 14; the digits are filled again inside an even-odd hole.
 */
import { createIcon } from "../createIcon";

export const CalendarIcon = createIcon("CalendarSVG", "iconPrimary", [
  {
    d: "M3 3H7.1V2h2V3h5.8V2h2V3H21V21H3ZM5 7.5H19V5H16.9V6.5h-2V5H9.1V6.5h-2V5H5ZM5 19H19V9.5H5ZM10 11v5h1v2H7V16H8V13H7V11ZM12 11h2v3h1V11h2v7H15V16H12Z",
    evenOdd: true,
  },
]);
export default CalendarIcon;
