/*
 * Draws the same three bars as MenuCollapseIcon, from its own copy of the path.
 */
import { createIcon } from "../createIcon";

export const MenuExpandIcon = createIcon(
  "MenuExpandSVG",
  "iconPrimary",
  [{ d: "M3 5H17V7H3ZM3 11H20V13H3ZM3 17H15V19H3Z" }],
  { testID: "MenuExpandSVG" },
);
export default MenuExpandIcon;
