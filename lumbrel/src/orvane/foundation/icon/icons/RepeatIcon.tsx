/*
 * Draws two facing half loops, the left one ending in a right-pointing arrow at the top, the right
 * one in a left-pointing arrow below.
 */
import { createIcon } from "../createIcon";

export const RepeatIcon = createIcon("RepeatSVG", "iconPrimary", [
  {
    d: "M9 18H8c-3.302 0-6-2.698-6-6C2 8.698 4.698 6 8 6H9.586L7.793 4.207L9.207 2.793L13.414 7L9.207 11.207L7.793 9.793L9.586 8H8C5.779 8 4 9.779 4 12c0 2.221 1.779 4 4 4H9ZM15 6h1c3.302 0 6 2.698 6 6c0 3.302-2.698 6-6 6H14.414l1.793 1.793l-1.414 1.414L10.586 17l4.207-4.207l1.414 1.414L14.414 16H16c2.221 0 4-1.779 4-4c0-2.221-1.779-4-4-4H15Z",
  },
]);
export default RepeatIcon;
