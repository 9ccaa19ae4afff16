/*
 * Draws a solid triangle that points left, without a ring.
 */
import { createIcon } from "../createIcon";

export const TriangleLeftIcon = createIcon("TriangleLeftSVG", "iconPrimary", [{ d: "M16 7V17L7 12Z" }]);
export default TriangleLeftIcon;
