import { createIcon } from "../createIcon";

export const MoreVerticalIcon = createIcon(
  "MoreVerticalSVG",
  "iconPrimary",
  [{ d: "M11 5H13.5V7.5H11ZM11 11H13.5V13.5H11ZM11 17H13.5V19.5H11Z" }],
  { testID: "MoreVerticalSVG" },
);
export default MoreVerticalIcon;
