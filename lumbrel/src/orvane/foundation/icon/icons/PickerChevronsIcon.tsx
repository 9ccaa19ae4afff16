/*
 * Draws one chevron pointing up and, below it, the same chevron turned by half a circle.
 */
import { createIcon } from "../createIcon";

export const PickerChevronsIcon = createIcon("PickerChevronsSVG", "iconPrimary", [
  {
    d: "M5.402 9l6.699-4.499l6.498 4.38l-1.118 1.658L12.099 6.911L6.518 10.66ZM18.598 15l-6.699 4.499l-6.498-4.38l1.118-1.658l5.382 3.628l5.581-3.749Z",
  },
]);
export default PickerChevronsIcon;
