/*
 * Draws a ring, hollowed by the even-odd rule, around a triangle pointing down.
 */
import { createIcon } from "../createIcon";

export const TriangleDownIcon = createIcon("TriangleDownSVG", "iconPrimary", [
  { d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM12 4A8 8 0 1 0 12 20A8 8 0 1 0 12 4Z", evenOdd: true },
  { d: "M7.5 9H16.5L12 17Z" },
]);
export default TriangleDownIcon;
