/*
 * Draws a tall and a low building, joined; even-odd holes leave their walls and floor lines.
 */
import { createIcon } from "../createIcon";

export const AllCompaniesIcon = createIcon(
  "AllCompaniesSVG",
  "iconPrimary",
  [
    {
      d: "M9 2H20V21H3V8H9ZM18 4H11V8H13V19H18V14H15V12H18V9H14V7H18ZM11 10H5V12H8V14H5V19H11V17H8V15H11Z",
      evenOdd: true,
    },
  ],
  { testID: "AllCompaniesSVG" },
);
export default AllCompaniesIcon;
