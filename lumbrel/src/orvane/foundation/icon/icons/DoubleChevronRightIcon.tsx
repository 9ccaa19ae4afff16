/*
 * Draws two right-pointing chevrons; the second repeats the first 8 units further right, so change
 * them together.
 */
import { createIcon } from "../createIcon";

export const DoubleChevronRightIcon = createIcon(
  "DoubleChevronRightSVG",
  "iconPrimary",
  [
    {
      d: "M3.29 19.29L10.59 12L3.29 4.71L4.71 3.29L13.41 12L4.71 20.71ZM11.29 19.29L18.59 12L11.29 4.71L12.71 3.29L21.41 12L12.71 20.71Z",
    },
  ],
  { testID: "DoubleChevronRightSVG" },
);
export default DoubleChevronRightIcon;
