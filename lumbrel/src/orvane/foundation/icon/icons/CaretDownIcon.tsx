/*
 * Draws a downward chevron as one outline, in the primary colour.
 */
import { createIcon } from "../createIcon";

export const CaretDownIcon = createIcon("CaretDownSVG", "iconPrimary", [
  { d: "M4.707 8.293L12 15.586l7.293-7.293l1.414 1.414L12 18.414L3.293 9.707Z" },
]);
export default CaretDownIcon;
