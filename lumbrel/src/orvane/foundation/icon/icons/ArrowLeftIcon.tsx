/*
 * Draws a left arrow, with shaft and head in one outline.
 */
import { createIcon } from "../createIcon";

export const ArrowLeftIcon = createIcon("ArrowLeftSVG", "iconPrimary", [
  { d: "M13.207 4.707L6.914 11H21v2H6.914l6.293 6.293l-1.414 1.414L3.086 12l8.707-8.707Z" },
]);
export default ArrowLeftIcon;
