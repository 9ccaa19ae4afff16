/*
 * Draws a circular arrow running anticlockwise, open at the lower left, with its corner at the
 * upper left.
 */
import { createIcon } from "../createIcon";

export const RotateLeftIcon = createIcon("RotateLeftSVG", "iconPrimary", [
  {
    d: "M12 2.5a10 10 0 0 1 0 20a10.2 10.2 0 0 1-.2-.002v-2a8.15 8.15 0 0 0 .2.002a8 8 0 0 0 0-16a8.009 8.009 0 0 0-6.93 4H8.5v2H2V4H4V6.499C5.824 4.071 8.729 2.5 12 2.5Z",
  },
]);
export default RotateLeftIcon;
