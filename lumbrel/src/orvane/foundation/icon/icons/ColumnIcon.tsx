/*
 * Draws a rounded frame with three columns; the dividers are what the even-odd panes leave between
 * them.
 */
import { createIcon } from "../createIcon";

export const ColumnIcon = createIcon("ColumnSVG", "iconPrimary", [
  {
    d: "M2 7A3 3 0 0 1 5 4H19a3 3 0 0 1 3 3V17a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3ZM4 17a1 1 0 0 0 1 1H8.05V6H5A1 1 0 0 0 4 7ZM19 18a1 1 0 0 0 1-1V7a1 1 0 0 0-1-1H16V18ZM10.05 6V18H14V6Z",
    evenOdd: true,
  },
]);
export default ColumnIcon;
