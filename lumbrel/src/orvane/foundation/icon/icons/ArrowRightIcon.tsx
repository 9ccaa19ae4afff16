/*
 * Draws a right arrow whose shaft overlaps its head, so evenOdd stays off.
 */
import { createIcon } from "../createIcon";

export const ArrowRightIcon = createIcon("ArrowRightSVG", "iconPrimary", [
  { d: "M12.207 3.293L20.914 12l-8.707 8.707l-1.414-1.414L18.086 12L10.793 4.707ZM3 11H19.5v2H3Z" },
]);
export default ArrowRightIcon;
