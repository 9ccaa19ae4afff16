/*
 * Draws a disc with three quarters of a ring cut out, in the info colour by default.
 */
import { createIcon } from "../createIcon";

export const FeedbackInProgressIcon = createIcon("FeedbackInProgressSVG", "iconInfo", [
  {
    d: "M2.5 12.25A10 10 0 1 1 22.5 12.25A10 10 0 1 1 2.5 12.25ZM6.25 12.25A6.25 6.25 0 1 0 12.5 6V8.07A4.18 4.18 0 1 1 8.32 12.25Z",
    evenOdd: true,
    clipEvenOdd: true,
  },
]);
export default FeedbackInProgressIcon;
