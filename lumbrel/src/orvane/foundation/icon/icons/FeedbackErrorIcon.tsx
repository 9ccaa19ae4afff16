/*
 * Draws a disc with an exclamation mark cut out by even-odd, in the theme's danger colour unless
 * the caller gives a fill.
 */
import { createIcon } from "../createIcon";

export const FeedbackErrorIcon = createIcon(
  "FeedbackErrorSVG",
  "iconDanger",
  [
    {
      d: "M2.5 12.25A10 10 0 1 1 22.5 12.25A10 10 0 1 1 2.5 12.25ZM13.63 6.8H11.37L11.6 14.16H13.4ZM12.4 15.45A1.25 1.25 0 1 0 12.4 17.95A1.25 1.25 0 1 0 12.4 15.45Z",
      evenOdd: true,
      clipEvenOdd: true,
    },
  ],
  { testID: "FeedbackErrorSVG" },
);
export default FeedbackErrorIcon;
