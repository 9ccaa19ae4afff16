/*
 * Draws a five-pointed star as an outline: the second subpath is a smaller star that even-odd
 * filling leaves empty.
 */
import { createIcon } from "../createIcon";

export const StarIcon = createIcon("StarSVG", "iconPrimary", [
  {
    d: "M11.47 2.16L13.72 9.07H20.98L15.1 13.34L17.35 20.25L11.47 15.98L5.59 20.25L7.84 13.34L1.96 9.07H9.22ZM12.26 11.07L11.47 8.63L10.68 11.07H8.11L10.19 12.58L9.4 15.01L11.47 13.51L13.54 15.01L12.75 12.58L14.83 11.07Z",
    evenOdd: true,
  },
]);
export default StarIcon;
