/*
 * Draws an organisation tree: one box at the top, linked by bars to three below, each with a small
 * square hole.
 */
import { createIcon } from "../createIcon";

export const OrganizationIcon = createIcon(
  "OrganizationSVG",
  "iconPrimary",
  [
    {
      d: "M9.53 2H14.5V7H13V10H19V16H21V21H16V16H17V12H13V16H14.5V21H9.5V16H11V12H7V16H8V21H3V16H5V10H11V7H9.53ZM12.5 4H11.53V5H12.5ZM6 18H5V19H6ZM12.5 18H11.5V19H12.5ZM19 18H18V19H19Z",
      evenOdd: true,
    },
  ],
  { testID: "OrganizationSVG" },
);
export default OrganizationIcon;
