/*
 * Draws a solid triangle that points up, without a ring.
 */
import { createIcon } from "../createIcon";

export const TriangleUpIcon = createIcon("TriangleUpSVG", "iconPrimary", [{ d: "M12 7L17 16H7Z" }]);
export default TriangleUpIcon;
