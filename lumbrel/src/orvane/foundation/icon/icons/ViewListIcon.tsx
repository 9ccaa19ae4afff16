/*
 * Draws three equal horizontal bars, 8 units apart.
 */
import { createIcon } from "../createIcon";

export const ViewListIcon = createIcon("ViewListSVG", "iconPrimary", [
  { d: "M4 3H20V5H4Z" },
  { d: "M4 11H20V13H4Z" },
  { d: "M4 19H20V21H4Z" },
]);
export default ViewListIcon;
