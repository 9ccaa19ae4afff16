/*
 * Draws a disc with a right arrow cut out by even-odd, in the theme's info colour by default.
 */
import { createIcon } from "../createIcon";

export const FeedbackInProcessIcon = createIcon("FeedbackInProcessSVG", "iconInfo", [
  {
    d: "M2.5 12.25A10 10 0 1 1 22.5 12.25A10 10 0 1 1 2.5 12.25ZM18.93 12.25L13.22 6.54L11.81 7.96L15.1 11.25H6.5V13.25H15.1L11.81 16.54L13.22 17.96Z",
    evenOdd: true,
    clipEvenOdd: true,
  },
]);
export default FeedbackInProcessIcon;
