/*
 * Draws three left-aligned menu bars, 14, 17 and 12 units long.
 */
import { createIcon } from "../createIcon";

export const MenuCollapseIcon = createIcon(
  "MenuCollapseSVG",
  "iconPrimary",
  [{ d: "M3 5H17V7H3ZM3 11H20V13H3ZM3 17H15V19H3Z" }],
  { testID: "MenuCollapseSVG" },
);
export default MenuCollapseIcon;
