/*
 * Draws a magnifier with a minus in it. The lens is the same path as in ZoomInIcon.
 */
import { createIcon } from "../createIcon";

export const ZoomOutIcon = createIcon("ZoomOutSVG", "iconPrimary", [
  {
    d: "M15.61 14.19L21.21 19.79L19.79 21.21L14.19 15.61A7 7 0 1 1 15.61 14.19ZM10 5A5 5 0 1 0 10 15A5 5 0 1 0 10 5Z",
    evenOdd: true,
  },
  { d: "M6.5 9H13.5V11H6.5Z" },
]);
export default ZoomOutIcon;
