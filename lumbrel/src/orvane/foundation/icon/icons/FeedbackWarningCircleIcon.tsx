/*
 * Draws a solid disc in the danger colour, with a horizontal bar cut out of it by the even-odd
 * rule.
 */
import { createIcon } from "../createIcon";

export const FeedbackWarningCircleIcon = createIcon(
  "FeedbackWarningCircleSVG",
  "iconDanger",
  [
    {
      d: "M2.5 12.25A10 10 0 1 1 22.5 12.25A10 10 0 1 1 2.5 12.25ZM18.5 11.25H6.5V13.25H18.5Z",
      evenOdd: true,
      clipEvenOdd: true,
    },
  ],
  { testID: "FeedbackWarningCircleSVG" },
);
export default FeedbackWarningCircleIcon;
