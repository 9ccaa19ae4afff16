/*
 * Draws a left-pointing chevron with a vertical bar at the side it points to.
 */
import { createIcon } from "../createIcon";

export const MoveToBeginningIcon = createIcon("MoveToBeginningSVG", "iconPrimary", [
  { d: "M18.707 4.707L11.414 12l7.293 7.293l-1.414 1.414L8.586 12l8.707-8.707ZM5 6H7V18H5Z" },
]);
export default MoveToBeginningIcon;
