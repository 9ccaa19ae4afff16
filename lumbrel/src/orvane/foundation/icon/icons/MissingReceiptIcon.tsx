/*
 * Draws a receipt outline with a zigzag lower edge and a cross inside it; the cross lies in the
 * hole, so even-odd filling paints it.
 */
import { createIcon } from "../createIcon";

export const MissingReceiptIcon = createIcon("MissingReceiptSVG", "iconPrimary", [
  {
    d: "M4 2H20V22.1L17.15 20L14.3 22.1L12 20L9.7 22.1L6.85 20L4 22.1ZM6 18.15l.85-.63l2.79 2.06L12 17.42l2.36 2.16l2.79-2.06l.85.63V4H6ZM8.707 6.293L12 9.586l3.293-3.293l1.414 1.414L13.414 11l3.293 3.293l-1.414 1.414L12 12.414L8.707 15.707L7.293 14.293L10.586 11L7.293 7.707Z",
    evenOdd: true,
  },
]);
export default MissingReceiptIcon;
