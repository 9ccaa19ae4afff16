/*
 * Draws a disc with a cross cut out by even-odd, 16 units across against ClearIcon's 20.
 */
import { createIcon } from "../createIcon";

export const ClearSmallIcon = createIcon("ClearSmallSVG", "iconPrimary", [
  {
    d: "M4 12a8 8 0 0 1 16 0A8 8 0 0 1 4 12ZM7.97 9.03L10.939 12L7.97 14.97l1.06 1.06L12 13.061l2.97 2.969l1.06-1.06L13.061 12L16.03 9.03L14.97 7.97L12 10.939L9.03 7.97Z",
    evenOdd: true,
  },
]);
export default ClearSmallIcon;
