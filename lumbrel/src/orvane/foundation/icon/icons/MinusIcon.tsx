/*
 * Draws a horizontal bar, 18 by 2 units, centred on y = 12.
 */
import { createIcon } from "../createIcon";

export const MinusIcon = createIcon("MinusSVG", "iconPrimary", [{ d: "M3 11H21v2H3Z" }]);
export default MinusIcon;
