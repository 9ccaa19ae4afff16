/*
 * Draws nine rounded tiles in a three-by-three grid, each with a small square hole.
 */
import { createIcon } from "../createIcon";

/**
 * Tiles are 5 wide with gaps of 1.5, so columns and rows both start at 3, 9.5 and 16 (3 + 5 + 1.5
 * = 9.5); keep that step when moving a tile.
 */
export const FullIcon = createIcon("FullSVG", "iconPrimary", [
  {
    d: "M3 4A1 1 0 0 1 4 3H7A1 1 0 0 1 8 4V7A1 1 0 0 1 7 8H4A1 1 0 0 1 3 7ZM5 6H6V5H5ZM9.5 4a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1V7a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1ZM11.5 6h1V5h-1ZM16 4a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1V7a1 1 0 0 1-1 1H17a1 1 0 0 1-1-1ZM18 6h1V5H18ZM3 10.5a1 1 0 0 1 1-1H7a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1ZM5 12.5H6v-1H5ZM9.5 10.5a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1ZM11.5 12.5h1v-1h-1ZM16 10.5a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H17a1 1 0 0 1-1-1ZM18 12.5h1v-1H18ZM3 17a1 1 0 0 1 1-1H7a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1ZM5 19H6V18H5ZM9.5 17a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1ZM11.5 19h1V18h-1ZM16 17a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H17a1 1 0 0 1-1-1ZM18 19h1V18H18Z",
    evenOdd: true,
  },
]);
export default FullIcon;
