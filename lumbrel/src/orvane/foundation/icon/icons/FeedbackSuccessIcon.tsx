/*
 * Draws a disc with a tick cut out by even-odd, in the theme's success colour by default.
 */
import { createIcon } from "../createIcon";

export const FeedbackSuccessIcon = createIcon(
  "FeedbackSuccessSVG",
  "iconSuccess",
  [
    {
      d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM10.53 14.1L7.76 10.85L6.24 12.15L10.47 17.1L18.73 8.18L17.27 6.82Z",
      evenOdd: true,
    },
  ],
  { testID: "FeedbackSuccessSVG" },
);
export default FeedbackSuccessIcon;
