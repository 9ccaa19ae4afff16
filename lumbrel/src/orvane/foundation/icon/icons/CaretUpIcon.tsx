/*
 * Draws an upward chevron as one outline, in the primary colour.
 */
import { createIcon } from "../createIcon";

export const CaretUpIcon = createIcon("CaretUpSVG", "iconPrimary", [
  { d: "M19.293 15.707L12 8.414L4.707 15.707L3.293 14.293L12 5.586l8.707 8.707Z" },
]);
export default CaretUpIcon;
