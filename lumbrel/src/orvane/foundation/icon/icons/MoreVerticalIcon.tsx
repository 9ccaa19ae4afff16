/*
 * Draws three 2.5-unit squares in a column, starting every 6 units from y = 5.
 */
import { createIcon } from "../createIcon";

export const MoreVerticalIcon = createIcon(
  "MoreVerticalSVG",
  "iconPrimary",
  [{ d: "M13.5 5V7.5H11V5ZM13.5 11V13.5H11V11ZM13.5 17V19.5H11V17Z" }],
  { testID: "MoreVerticalSVG" },
);
export default MoreVerticalIcon;
