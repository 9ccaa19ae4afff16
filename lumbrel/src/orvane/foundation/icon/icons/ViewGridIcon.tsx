/*
 * Draws a rounded square with four panes, which the even-odd rule cuts out to leave a cross 2
 * units thick.
 */
import { createIcon } from "../createIcon";

export const ViewGridIcon = createIcon("ViewGridSVG", "iconPrimary", [
  {
    d: "M6 3H18A3 3 0 0 1 21 6V18A3 3 0 0 1 18 21H6A3 3 0 0 1 3 18V6A3 3 0 0 1 6 3ZM13.03 5V11H19V6A1 1 0 0 0 18 5ZM13.03 13V19H18A1 1 0 0 0 19 18V13ZM11.03 5H6A1 1 0 0 0 5 6V11H11.03ZM5 13V18A1 1 0 0 0 6 19H11.03V13Z",
    evenOdd: true,
  },
]);
export default ViewGridIcon;
