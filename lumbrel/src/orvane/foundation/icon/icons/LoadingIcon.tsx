/*
 * Draws three quarters of a ring, open at the upper right.
 */
import { createIcon } from "../createIcon";

export const LoadingIcon = createIcon("LoadingSVG", "iconPrimary", [
  { d: "M2 12A10 10 0 0 1 12 2V4a8 8 0 0 0 0 16a8 8 0 0 0 8-8h2A10 10 0 0 1 2 12Z" },
]);
export default LoadingIcon;
