/*
 * Draws a disc with an exclamation mark cut out, in the danger colour by default, 16 units across
 * against FeedbackErrorIcon's 20.
 */
import { createIcon } from "../createIcon";

export const FeedbackErrorSmallIcon = createIcon(
  "FeedbackErrorSmallSVG",
  "iconDanger",
  [
    {
      d: "M4.5 12.25A8 8 0 1 1 20.5 12.25A8 8 0 1 1 4.5 12.25ZM13.4 7.89H11.6L11.78 13.78H13.22ZM12.42 14.81A1 1 0 1 0 12.42 16.81A1 1 0 1 0 12.42 14.81Z",
      evenOdd: true,
      clipEvenOdd: true,
    },
  ],
  { testID: "FeedbackErrorSmallSVG" },
);
export default FeedbackErrorSmallIcon;
