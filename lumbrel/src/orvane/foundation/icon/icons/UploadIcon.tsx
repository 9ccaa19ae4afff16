/*
 * Draws an arrow that points up from above a horizontal bar.
 */
import { createIcon } from "../createIcon";

export const UploadIcon = createIcon("UploadSVG", "iconPrimary", [
  { d: "M6.79 6.8L11.5 2.09L16.21 6.8L14.8 8.21L12.5 5.92V16.5H10.5V5.92L8.2 8.21Z" },
  { d: "M2.5 19H20.5V21H2.5Z" },
]);
export default UploadIcon;
