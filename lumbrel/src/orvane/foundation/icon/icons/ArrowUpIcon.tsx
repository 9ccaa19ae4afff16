/*
 * Draws an upward arrow, with shaft and head in one outline.
 */
import { createIcon } from "../createIcon";

export const ArrowUpIcon = createIcon("ArrowUpSVG", "iconPrimary", [
  { d: "M19.293 13.207L13 6.914V21H11V6.914L4.707 13.207L3.293 11.793L12 3.086l8.707 8.707Z" },
]);
export default ArrowUpIcon;
