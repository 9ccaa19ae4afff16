/*
 * Draws a funnel outline; the second subpath repeats the shape smaller, and even-odd filling opens
 * it.
 */
import { createIcon } from "../createIcon";

export const FilterIcon = createIcon("FilterSVG", "iconPrimary", [
  {
    d: "M3.957 3.511A1 1 0 0 1 4.817 2H19.283a1 1 0 0 1 .86 1.511L15.1 12v6.456a.8.8 0 0 1-.442.715L9 22V12ZM11 11.451v7.313l2.1-1.05V11.451L17.526 4H6.574Z",
    evenOdd: true,
  },
]);
export default FilterIcon;
