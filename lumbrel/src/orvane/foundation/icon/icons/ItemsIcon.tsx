/*
 * Draws one box above two others as a single silhouette with a hole for each box.
 */
import { createIcon } from "../createIcon";

export const ItemsIcon = createIcon(
  "ItemsSVG",
  "iconPrimary",
  [{ d: "M3 11H7V3H17V11H21V21H3ZM9 11H15V5H12.5V8H11.5V5H9ZM13 13V19H19V13ZM11 13H5V19H11Z", evenOdd: true }],
  { testID: "ItemsSVG" },
);
export default ItemsIcon;
