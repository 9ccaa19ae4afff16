/*
 * Draws a crown as a closed outline, with a smaller crown as its even-odd hole.
 */
import { createIcon } from "../createIcon";

export const OwnerIcon = createIcon("OwnerSVG", "iconPrimary", [
  {
    d: "M12 3.76L15.8 9.2l5.9-2.9L20.4 17H3.6L2.3 6.3L8.2 9.2ZM8.857 11.752L4.731 9.723L5.372 15H18.628l.641-5.277l-4.126 2.029L12 7.253Z",
    evenOdd: true,
  },
]);
export default OwnerIcon;
