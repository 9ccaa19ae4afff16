/*
 * Draws two separate chevrons pointing away from each other, one left and one right.
 */
import { createIcon } from "../createIcon";

export const HandleSlideIcon = createIcon("HandleSlideSVG", "iconPrimary", [
  {
    d: "M10.442 4.58L5.678 12l4.764 7.42L8.758 20.5L3.302 12L8.758 3.5ZM15.342 3.5L20.798 12l-5.456 8.5l-1.684-1.08L18.422 12L13.658 4.58Z",
  },
]);
export default HandleSlideIcon;
