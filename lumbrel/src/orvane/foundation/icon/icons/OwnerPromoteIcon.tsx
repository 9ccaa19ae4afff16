/*
 * Draws the same open crown as OwnerDemoteIcon with the arrow pointing up; the crown path is a
 * copy, so change both together.
 */
import { createIcon } from "../createIcon";

export const OwnerPromoteIcon = createIcon("OwnerPromoteSVG", "iconPrimary", [
  {
    d: "M12 2.01l3.8 5.44l5.9-2.9l-.942 7.75H18.744l.525-4.327l-4.126 2.029L12 5.503L8.857 10.002L4.731 7.973l.641 5.277H11v2H3.6L2.3 4.55l5.9 2.9ZM15.5 15.414l-2.293 2.293l-1.414-1.414L16.5 11.586l4.707 4.707l-1.414 1.414L17.5 15.414V22h-2Z",
  },
]);
export default OwnerPromoteIcon;
