/*
 * Draws a gear over the open upper left corner of a table. Nested even-odd outlines alternate in
 * the gear: the toothed shape is filled, the circle in it is cut and the centre dot is filled
 * again.
 */
import { createIcon } from "../createIcon";

export const CustomizeTableIcon = createIcon("CustomizeTableSVG", "iconPrimary", [
  {
    d: "M3.3 7a3.744 3.744 0 0 1 .019-.375L2.095 5.496l1.15-1.992L4.834 4a3.696 3.696 0 0 1 .651-.376L5.85 2h2.3l.365 1.624A3.7 3.7 0 0 1 9.166 4l1.589-.496l1.15 1.992L10.681 6.625a3.744 3.744 0 0 1 0 .75l1.224 1.129l-1.15 1.992L9.166 10a3.696 3.696 0 0 1-.651.376L8.15 12H5.85l-.365-1.624A3.7 3.7 0 0 1 4.834 10l-1.589.496L2.095 8.504L3.319 7.375A3.744 3.744 0 0 1 3.3 7ZM7 9.2A2.2 2.2 0 0 0 7 4.8A2.2 2.2 0 0 0 7 9.2ZM6.17 7A.83.83 0 0 1 7.83 7A.83.83 0 0 1 6.17 7ZM13 5h8V21H3V12.5H5V19h9V12H12V10h7V7H13ZM19 19V12H16v7Z",
    evenOdd: true,
  },
]);
export default CustomizeTableIcon;
