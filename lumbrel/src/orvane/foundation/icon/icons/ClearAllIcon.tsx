/*
 * Draws a tilted eraser on a line, with a short dash to the left. Even-odd cuts two windows, and
 * the strip between them is the eraser's band.
 */
import { createIcon } from "../createIcon";

export const ClearAllIcon = createIcon("ClearAllSVG", "iconPrimary", [
  {
    d: "M5.556 19.441a3.4 3.4 0 0 1-1.244-4.645l5.85-10.132a3.4 3.4 0 0 1 4.644-1.245l3.638 2.1a3.4 3.4 0 0 1 1.244 4.645L14.009 20H22v2H10.9a3.395 3.395 0 0 1-1.706-.459ZM10.194 19.809a1.4 1.4 0 0 0 1.912-.513l2.025-3.507l-6.062-3.5L6.044 15.796a1.4 1.4 0 0 0 .512 1.913ZM17.956 9.164a1.4 1.4 0 0 0-.512-1.913l-3.638-2.1a1.4 1.4 0 0 0-1.912.513L9.069 10.557l6.062 3.5ZM3 20H5.4v2H3Z",
    evenOdd: true,
  },
]);
export default ClearAllIcon;
