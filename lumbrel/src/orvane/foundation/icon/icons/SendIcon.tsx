/*
 * Draws an envelope outline left open at the lower right, where an arrow points right.
 */
import { createIcon } from "../createIcon";

export const SendIcon = createIcon("SendSVG", "iconPrimary", [
  {
    d: "M2 18V2H21v9H19V5.898l-7.5 6.484L4 5.898V16H9v2ZM11.5 9.738L18.137 4H4.863ZM11 16h6.586l-2.293-2.293l1.414-1.414L21.414 17l-4.707 4.707l-1.414-1.414L17.586 18H11Z",
    evenOdd: true,
  },
]);
export default SendIcon;
