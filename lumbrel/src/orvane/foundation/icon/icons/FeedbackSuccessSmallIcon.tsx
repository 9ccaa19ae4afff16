/*
 * Draws a disc with a tick cut out, in the success colour by default, 16 units across against
 * FeedbackSuccessIcon's 20.
 */
import { createIcon } from "../createIcon";

export const FeedbackSuccessSmallIcon = createIcon(
  "FeedbackSuccessSmallSVG",
  "iconSuccess",
  [
    {
      d: "M4 12A8 8 0 1 1 20 12A8 8 0 1 1 4 12ZM10.82 13.68L8.61 11.08L7.39 12.12L10.78 16.08L17.39 8.94L16.21 7.86Z",
      evenOdd: true,
    },
  ],
  { testID: "FeedbackSuccessSmallSVG" },
);
export default FeedbackSuccessSmallIcon;
