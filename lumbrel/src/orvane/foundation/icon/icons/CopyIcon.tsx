/*
 * Draws a sheet, hollowed by even-odd, over the edge of another.
 */
import { createIcon } from "../createIcon";

export const CopyIcon = createIcon("CopySVG", "iconPrimary", [
  { d: "M15 4H5V14H3V2H15ZM7 6H20V17.41L15.41 22H7ZM9 20h5.582L18 16.582V8H9Z", evenOdd: true },
]);
export default CopyIcon;
