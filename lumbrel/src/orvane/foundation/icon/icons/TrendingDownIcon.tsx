/*
 * Draws a line that falls to the right; TrendingUpIcon with each y taken from 24.
 */
import { createIcon } from "../createIcon";

export const TrendingDownIcon = createIcon("TrendingDownSVG", "iconPrimary", [
  {
    d: "M3.71 7.29L9.5 13.09L13.29 9.29A1 1 0 0 1 14.71 9.29L20 14.59V11.5H22V18H15.5V16H18.59L14 11.41L10.21 15.21A1 1 0 0 1 8.79 15.21L2.29 8.71Z",
  },
]);
export default TrendingDownIcon;
