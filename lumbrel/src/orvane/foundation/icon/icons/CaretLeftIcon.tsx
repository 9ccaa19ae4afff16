/*
 * Draws a left-pointing chevron as one outline, in the primary colour.
 */
import { createIcon } from "../createIcon";

export const CaretLeftIcon = createIcon("CaretLeftSVG", "iconPrimary", [
  { d: "M15.707 4.707L8.414 12l7.293 7.293l-1.414 1.414L5.586 12l8.707-8.707Z" },
]);
export default CaretLeftIcon;
