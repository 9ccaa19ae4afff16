/*
 * Draws RotateLeftIcon's arrow mirrored to run clockwise, placed half a unit higher than that one.
 */
import { createIcon } from "../createIcon";

export const RotateRightIcon = createIcon("RotateRightSVG", "iconPrimary", [
  {
    d: "M12 2a10 10 0 0 0 0 20a10.2 10.2 0 0 0 .2-.002v-2A8.15 8.15 0 0 1 12 20A8 8 0 0 1 12 4a8.009 8.009 0 0 1 6.93 4H15.5v2H22V3.5H20V5.999C18.176 3.571 15.271 2 12 2Z",
  },
]);
export default RotateRightIcon;
