/*
 * Draws a disc with a letter i cut out by even-odd, dot and stem apart, in the info colour by
 * default.
 */
import { createIcon } from "../createIcon";

export const FeedbackInfoIcon = createIcon("FeedbackInfoSVG", "iconInfo", [
  {
    d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM12.05 6.35A1.25 1.25 0 1 0 12.05 8.85A1.25 1.25 0 1 0 12.05 6.35ZM13.03 9.76H11.02A.12 .12 0 0 0 10.9 9.88V17.88A.12 .12 0 0 0 11.02 18H13.03A.12 .12 0 0 0 13.15 17.88V9.88A.12 .12 0 0 0 13.03 9.76Z",
    evenOdd: true,
  },
]);
export default FeedbackInfoIcon;
