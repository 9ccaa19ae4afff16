/*
 * Draws a solid five-pointed star and also sets a stroke width of 2.
 */
import { createIcon } from "../createIcon";

export const StarFilledIcon = createIcon("StarFilledSVG", "iconPrimary", [
  {
    d: "M11.78 4.81L13.44 9.92H18.81L14.46 13.07L16.12 18.18L11.78 15.02L7.44 18.18L9.1 13.07L4.75 9.92H10.12Z",
    strokeWidth: 2,
  },
]);
export default StarFilledIcon;
