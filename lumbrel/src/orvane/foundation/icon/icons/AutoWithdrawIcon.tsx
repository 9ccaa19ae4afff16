/*
 * Draws a calendar page, open at the lower right, where a ring of two arcs stands. Even-odd
 * hollows the header band around the two binder tabs.
 */
import { createIcon } from "../createIcon";

export const AutoWithdrawIcon = createIcon("AutoWithdrawSVG", "iconPrimary", [
  {
    d: "M7 3V2H9V3h6V2h2V3h4V9.5H5V19H9.44v2H3V3ZM19 7.5V5H17V6.5H15V5H9V6.5H7V5H5V7.5ZM11 16.5A5.5 5.5 0 0 1 16.5 11a5.513 5.513 0 0 1 1.424.186l-.518 1.932A3.509 3.509 0 0 0 13 16.5a3.494 3.494 0 0 0 .531 1.855l-1.696 1.06A5.492 5.492 0 0 1 11 16.5ZM16.5 20a3.5 3.5 0 0 0 2.969-5.355l1.696-1.06A5.492 5.492 0 0 1 16.5 22a5.513 5.513 0 0 1-1.424-.186l.518-1.932A3.509 3.509 0 0 0 16.5 20Z",
    evenOdd: true,
  },
]);
export default AutoWithdrawIcon;
