/*
 * Draws two upward chevrons; the second repeats the first 8 units higher, so a change belongs in
 * both.
 */
import { createIcon } from "../createIcon";

export const DoubleChevronUpIcon = createIcon(
  "DoubleChevronUpSVG",
  "iconPrimary",
  [
    {
      d: "M19.29 20.71L12 13.41L4.71 20.71L3.29 19.29L12 10.59L20.71 19.29ZM19.29 12.71L12 5.41L4.71 12.71L3.29 11.29L12 2.59L20.71 11.29Z",
    },
  ],
  { testID: "DoubleChevronUpSVG" },
);
export default DoubleChevronUpIcon;
