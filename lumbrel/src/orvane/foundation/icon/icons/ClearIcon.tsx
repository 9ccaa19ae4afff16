/*
 * Draws a solid disc with a cross cut out by even-odd, so the background shows through it.
 */
import { createIcon } from "../createIcon";

export const ClearIcon = createIcon("ClearSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM6.793 8.207L10.586 12L6.793 15.793l1.414 1.414L12 13.414l3.793 3.793l1.414-1.414L13.414 12l3.793-3.793L15.793 6.793L12 10.586L8.207 6.793Z",
    evenOdd: true,
  },
]);
export default ClearIcon;
