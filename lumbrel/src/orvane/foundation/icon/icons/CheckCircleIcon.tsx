/*
 * Draws a tick inside a ring: even-odd opens the disc and fills the tick within the hole.
 */
import { createIcon } from "../createIcon";

export const CheckCircleIcon = createIcon("CheckCircleSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM12 20A8 8 0 0 0 12 4a8 8 0 0 0 0 16ZM8.507 11.093l2.465 2.465l5.494-5.937l1.468 1.358l-6.906 7.463L7.093 12.507Z",
    evenOdd: true,
  },
]);
export default CheckCircleIcon;
