/*
 * Draws a filled dot, 9.8 units across, from two half circles.
 */
import { createIcon } from "../createIcon";

export const CircleCloseIcon = createIcon("CircleCloseSVG", "iconPrimary", [
  { d: "M7 11.9a4.9 4.9 0 0 1 9.8 0a4.9 4.9 0 0 1-9.8 0Z" },
]);
export default CircleCloseIcon;
