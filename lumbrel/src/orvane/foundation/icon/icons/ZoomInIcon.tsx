/*
 * Draws a magnifier with a plus in it. ZoomOutIcon has the same lens, so change both together.
 */
import { createIcon } from "../createIcon";

export const ZoomInIcon = createIcon("ZoomInSVG", "iconPrimary", [
  {
    d: "M15.61 14.19L21.21 19.79L19.79 21.21L14.19 15.61A7 7 0 1 1 15.61 14.19ZM10 5A5 5 0 1 0 10 15A5 5 0 1 0 10 5Z",
    evenOdd: true,
  },
  { d: "M6.4 9H9V6.4H11V9H13.6V11H11V13.6H9V11H6.4Z" },
]);
export default ZoomInIcon;
