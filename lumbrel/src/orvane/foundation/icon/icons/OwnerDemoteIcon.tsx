/*
 * Draws a crown outline, left open at the lower right, where an arrow points down; neither part
 * needs even-odd filling.
 */
import { createIcon } from "../createIcon";

export const OwnerDemoteIcon = createIcon("OwnerDemoteSVG", "iconPrimary", [
  {
    d: "M12 2.01l3.8 5.44l5.9-2.9l-.942 7.75H18.744l.525-4.327l-4.126 2.029L12 5.503L8.857 10.002L4.731 7.973l.641 5.277H11v2H3.6L2.3 4.55l5.9 2.9ZM15.5 11h2v6.586l2.293-2.293l1.414 1.414L16.5 21.414l-4.707-4.707l1.414-1.414L15.5 17.586Z",
  },
]);
export default OwnerDemoteIcon;
