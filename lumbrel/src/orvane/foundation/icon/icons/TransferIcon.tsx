/*
 * Draws two arrows, the upper one pointing right and the lower one pointing left.
 */
import { createIcon } from "../createIcon";

export const TransferIcon = createIcon("TransferSVG", "iconPrimary", [
  { d: "M17.2 2.79L21.91 7.5L17.2 12.21L15.79 10.8L18.08 8.5H6V6.5H18.08L15.79 4.2Z" },
  { d: "M6.8 21.21L2.09 16.5L6.8 11.79L8.21 13.2L5.92 15.5H18V17.5H5.92L8.21 19.8Z" },
]);
export default TransferIcon;
