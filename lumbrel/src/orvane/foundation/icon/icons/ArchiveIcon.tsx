/*
 * Draws a lidded box with a slot, hollowed by the even-odd rule.
 */
import { createIcon } from "../createIcon";

export const ArchiveIcon = createIcon("ArchiveSVG", "iconPrimary", [
  { d: "M3 3H21V9H20V21H4V9H3ZM5 7H19V5H5ZM6 19H18V9H6ZM9 11h6v2H9Z", evenOdd: true },
]);
export default ArchiveIcon;
