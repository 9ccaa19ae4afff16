/*
 * Draws two left-pointing chevrons; the second repeats the first 8 units further left, so change
 * them together.
 */
import { createIcon } from "../createIcon";

export const DoubleChevronLeftIcon = createIcon(
  "DoubleChevronLeftSVG",
  "iconPrimary",
  [
    {
      d: "M20.71 4.71L13.41 12L20.71 19.29L19.29 20.71L10.59 12L19.29 3.29ZM12.71 4.71L5.41 12L12.71 19.29L11.29 20.71L2.59 12L11.29 3.29Z",
    },
  ],
  { testID: "DoubleChevronLeftSVG" },
);
export default DoubleChevronLeftIcon;
