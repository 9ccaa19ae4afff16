/*
 * Draws three 2.5-unit squares in a row, starting every 6 units from x = 5.
 */
import { createIcon } from "../createIcon";

export const MoreHorizontalIcon = createIcon(
  "MoreHorizontalSVG",
  "iconPrimary",
  [{ d: "M5 11H7.5V13.5H5ZM11 11H13.5V13.5H11ZM17 11H19.5V13.5H17Z" }],
  { testID: "MoreHorizontalSVG" },
);
export default MoreHorizontalIcon;
