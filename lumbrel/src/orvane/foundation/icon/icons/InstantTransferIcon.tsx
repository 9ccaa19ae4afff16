/*
 * Draws a lightning bolt outline with rounded outer corners, the inner subpath forming its hole.
 */
import { createIcon } from "../createIcon";

export const InstantTransferIcon = createIcon("InstantTransferSVG", "iconPrimary", [
  {
    d: "M14 2.1V9.5h3.789a1.91 1.91 0 0 1 1.35 3.261L10 21.9V14.5H6.211a1.91 1.91 0 0 1-1.35-3.261ZM6.428 12.5H12v4.572L17.572 11.5H12V6.928Z",
    evenOdd: true,
  },
]);
export default InstantTransferIcon;
