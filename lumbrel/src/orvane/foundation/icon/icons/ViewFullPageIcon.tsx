/*
 * Draws a diagonal arrow with a head at both ends.
 */
import { createIcon } from "../createIcon";

export const ViewFullPageIcon = createIcon("ViewFullPageSVG", "iconPrimary", [
  { d: "M5 17.59L17.59 5H14.5V3H21V9.5H19V6.41L6.41 19H9.5V21H3V14.5H5Z" },
]);
export default ViewFullPageIcon;
