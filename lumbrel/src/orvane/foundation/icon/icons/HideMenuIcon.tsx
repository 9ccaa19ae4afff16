/*
 * Draws a vertical bar at the left edge and an arrow pointing towards it.
 */
import { createIcon } from "../createIcon";

export const HideMenuIcon = createIcon(
  "HideMenuSVG",
  "iconPrimary",
  [{ d: "M3 3H5V21H3ZM10.8 16.71L6.09 12L10.8 7.29L12.21 8.7L9.92 11H21V13H9.92L12.21 15.3Z" }],
  { testID: "HideMenuSVG" },
);
export default HideMenuIcon;
