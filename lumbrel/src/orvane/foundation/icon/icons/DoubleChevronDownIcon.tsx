/*
 * Draws two downward chevrons; the second repeats the first 8 units lower, so a change belongs in
 * both.
 */
import { createIcon } from "../createIcon";

export const DoubleChevronDownIcon = createIcon(
  "DoubleChevronDownSVG",
  "iconPrimary",
  [
    {
      d: "M4.71 3.29L12 10.59L19.29 3.29L20.71 4.71L12 13.41L3.29 4.71ZM4.71 11.29L12 18.59L19.29 11.29L20.71 12.71L12 21.41L3.29 12.71Z",
    },
  ],
  { testID: "DoubleChevronDownSVG" },
);
export default DoubleChevronDownIcon;
