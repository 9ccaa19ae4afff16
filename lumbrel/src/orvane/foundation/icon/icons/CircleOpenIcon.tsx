/*
 * Draws a ring: even-odd cuts a 6-unit hole in a 10-unit disc.
 */
import { createIcon } from "../createIcon";

export const CircleOpenIcon = createIcon("CircleOpenSVG", "iconPrimary", [
  { d: "M7 12a5 5 0 0 1 10 0A5 5 0 0 1 7 12ZM12 15a3 3 0 0 0 0-6a3 3 0 0 0 0 6Z", evenOdd: true },
]);
export default CircleOpenIcon;
