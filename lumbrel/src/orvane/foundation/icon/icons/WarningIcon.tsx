/*
 * Draws a triangle around a dot and a bar. Only the triangle needs the even-odd rule, which makes
 * it an outline.
 */
import { createIcon } from "../createIcon";

export const WarningIcon = createIcon("WarningSVG", "iconPrimary", [
  { d: "M12 2L22 22H2ZM18.76 20L12 6.47L5.24 20Z", evenOdd: true },
  { d: "M10.99 10.7A1.05 1.05 0 1 1 13.09 10.7A1.05 1.05 0 1 1 10.99 10.7Z" },
  {
    d: "M11.18 12.3H12.87A.15 .15 0 0 1 13.02 12.45V18.35A.15 .15 0 0 1 12.87 18.5H11.18A.15 .15 0 0 1 11.03 18.35V12.45A.15 .15 0 0 1 11.18 12.3Z",
  },
]);
export default WarningIcon;
