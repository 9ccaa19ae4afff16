/*
 * Draws four outlined tiles in a two-by-two grid, each a shape with its own evenOdd flag.
 */
import { createIcon } from "../createIcon";

/**
 * Tiles are 8 wide with a gap of 2, so the second column starts at 3 + 8 + 2 = 13.
 */
export const SimpleIcon = createIcon("SimpleSVG", "iconPrimary", [
  { d: "M4 3H10A1 1 0 0 1 11 4V10A1 1 0 0 1 10 11H4A1 1 0 0 1 3 10V4A1 1 0 0 1 4 3ZM9 5H5V9H9Z", evenOdd: true },
  { d: "M14 3H20A1 1 0 0 1 21 4V10A1 1 0 0 1 20 11H14A1 1 0 0 1 13 10V4A1 1 0 0 1 14 3ZM19 5H15V9H19Z", evenOdd: true },
  { d: "M4 13H10A1 1 0 0 1 11 14V20A1 1 0 0 1 10 21H4A1 1 0 0 1 3 20V14A1 1 0 0 1 4 13ZM9 15H5V19H9Z", evenOdd: true },
  {
    d: "M14 13H20A1 1 0 0 1 21 14V20A1 1 0 0 1 20 21H14A1 1 0 0 1 13 20V14A1 1 0 0 1 14 13ZM19 15H15V19H19Z",
    evenOdd: true,
  },
]);
/**
 * Default export of the same component as the named one.
 */
export default SimpleIcon;
