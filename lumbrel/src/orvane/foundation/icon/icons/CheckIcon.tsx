/*
 * Draws a bare tick as one outline, without a ring.
 */
import { createIcon } from "../createIcon";

export const CheckIcon = createIcon("CheckSVG", "iconPrimary", [
  { d: "M5.74 10.327l4.277 4.705L19.276 5.31l1.448 1.38L9.983 17.968L4.26 11.673Z" },
]);
export default CheckIcon;
