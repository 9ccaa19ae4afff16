/*
 * Draws a lightning bolt as an outline, its inner subpath left empty by even-odd filling.
 */
import { createIcon } from "../createIcon";

export const FlashOnIcon = createIcon("FlashOnSVG", "iconPrimary", [
  {
    d: "M8.9 2h9.2L15.5 8h2.511a.9.9 0 0 1 .728 1.43L9 22.8V15H4.921a.9.9 0 0 1-.833-1.241ZM6.559 13H11v3.657L15.849 10H12.454l2.6-6H10.243Z",
    evenOdd: true,
  },
]);
export default FlashOnIcon;
