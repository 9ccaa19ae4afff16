/*
 * Draws a right-pointing chevron as one outline, with a test ID by default.
 */
import { createIcon } from "../createIcon";

export const CaretRightIcon = createIcon(
  "CaretRightSVG",
  "iconPrimary",
  [{ d: "M8.293 19.293L15.586 12L8.293 4.707L9.707 3.293L18.414 12L9.707 20.707Z" }],
  { testID: "CaretRightSVG" },
);
export default CaretRightIcon;
