/*
 * Draws a bare cross as one outline, with no disc, in the danger colour by default.
 */
import { createIcon } from "../createIcon";

export const FeedbackSmallCloseIcon = createIcon("FeedbackSmallCloseSVG", "iconDanger", [
  {
    d: "M8.21 6.54L12.5 10.84L16.79 6.54L18.21 7.96L13.91 12.25L18.21 16.54L16.79 17.96L12.5 13.66L8.21 17.96L6.79 16.54L11.09 12.25L6.79 7.96Z",
  },
]);
export default FeedbackSmallCloseIcon;
