/*
 * Draws two diagonal arrows that point at each other across the centre.
 */
import { createIcon } from "../createIcon";

export const CollapseIcon = createIcon("CollapseSVG", "iconPrimary", [
  {
    d: "M14.5 5V8.086l5.293-5.293l1.414 1.414L15.914 9.5H19v2H12.5V5ZM9.5 19V15.914L4.207 21.207L2.793 19.793L8.086 14.5H5v-2h6.5V19Z",
  },
]);
export default CollapseIcon;
