/*
 * Draws a ring with a diagonal bar, which is what remains between two even-odd holes in a disc.
 */
import { createIcon } from "../createIcon";

export const CancelIcon = createIcon("CancelSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM12 20a8 8 0 0 0 8-8a7.988 7.988 0 0 0-1.467-4.619L7.381 18.533A7.991 7.991 0 0 0 12 20ZM12 4A8 8 0 0 0 5.904 17.181L17.181 5.904A7.996 7.996 0 0 0 12 4Z",
    evenOdd: true,
  },
]);
export default CancelIcon;
