/*
 * Draws clock hands inside a ring open on the left, with an arrow corner at the lower left.
 */
import { createIcon } from "../createIcon";

export const RecentIcon = createIcon(
  "RecentSVG",
  "iconPrimary",
  [
    { d: "M4 18V20.5H2V14H8.5V16H5.07A8 8 0 1 0 4.24 10.04L2.31 9.55A10 10 0 1 1 4 18Z" },
    { d: "M13 6V11.59L15.71 14.29L14.29 15.71L11 12.41V6Z" },
  ],
  { testID: "RecentSVG" },
);
export default RecentIcon;
