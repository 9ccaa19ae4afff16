/*
 * Draws a downward arrow that stops short of a line beneath it.
 */
import { createIcon } from "../createIcon";

export const DownloadIcon = createIcon("DownloadSVG", "iconPrimary", [
  { d: "M11 3h2V13.586l2.293-2.293l1.414 1.414L12 17.414L7.293 12.707l1.414-1.414L11 13.586ZM3 19H21v2H3Z" },
]);
export default DownloadIcon;
