/*
 * Draws the mirror image of MoveToBeginningIcon, with chevron and bar at the right.
 */
import { createIcon } from "../createIcon";

export const MoveToEndIcon = createIcon("MoveToEndSVG", "iconPrimary", [
  { d: "M5.293 4.707L12.586 12L5.293 19.293l1.414 1.414L15.414 12L6.707 3.293ZM19 6H17V18h2Z" },
]);
export default MoveToEndIcon;
