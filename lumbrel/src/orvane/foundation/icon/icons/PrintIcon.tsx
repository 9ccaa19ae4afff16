/*
 * Draws a printer with paper above and below; a small mark fills again inside the lower sheet's
 * hole.
 */
import { createIcon } from "../createIcon";

export const PrintIcon = createIcon("PrintSVG", "iconPrimary", [
  {
    d: "M2 9.4A3.4 3.4 0 0 1 5.4 6H7V3H17V6h1.6A3.4 3.4 0 0 1 22 9.4V19H17v3H7V19H2ZM4 17H7V13.9H6v-2H18v2H17V17h3V9.4A1.4 1.4 0 0 0 18.6 8H17v2H7V8H5.4A1.4 1.4 0 0 0 4 9.4ZM9 8h6V5H9ZM9 20h6V13.9H9ZM10 16h2v2H10Z",
    evenOdd: true,
  },
]);
export default PrintIcon;
