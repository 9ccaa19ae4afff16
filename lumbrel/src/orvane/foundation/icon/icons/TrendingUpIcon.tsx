/*
 * Draws a line that rises to the right; TrendingDownIcon with each y taken from 24.
 */
import { createIcon } from "../createIcon";

export const TrendingUpIcon = createIcon("TrendingUpSVG", "iconPrimary", [
  {
    d: "M3.71 16.71L9.5 10.91L13.29 14.71A1 1 0 0 0 14.71 14.71L20 9.41V12.5H22V6H15.5V8H18.59L14 12.59L10.21 8.79A1 1 0 0 0 8.79 8.79L2.29 15.29Z",
  },
]);
export default TrendingUpIcon;
