/*
 * Draws an arrow that points right, towards an upright bar at the edge.
 */
import { createIcon } from "../createIcon";

export const UnHideMenuIcon = createIcon(
  "UnHideMenuSVG",
  "iconPrimary",
  [{ d: "M19 3H21V21H19Z" }, { d: "M13.2 7.29L17.91 12L13.2 16.71L11.79 15.3L14.08 13H3V11H14.08L11.79 8.7Z" }],
  { testID: "UnHideMenuSVG" },
);
export default UnHideMenuIcon;
