/*
 * Draws a downward arrow, with shaft and head in one outline.
 */
import { createIcon } from "../createIcon";

export const ArrowDownIcon = createIcon("ArrowDownSVG", "iconPrimary", [
  { d: "M4.707 10.793L11 17.086V3h2V17.086l6.293-6.293l1.414 1.414L12 20.914L3.293 12.207Z" },
]);
export default ArrowDownIcon;
