/*
 * Draws a page with a cut corner; two holes leave a ridge line between them, and a small ringed
 * sun fills the upper one.
 */
import { createIcon } from "../createIcon";

export const ImageFileIcon = createIcon("ImageFileSVG", "iconPrimary", [
  {
    d: "M4 7.6L9.6 2H20V22H4ZM6 20H18V18.351l-3.083-3.854L11.5 17.914L9 15.414l-3 3ZM18 4H10.428L6 8.428v7.158l3-3l2.5 2.5l3.583-3.583L18 15.149ZM9.05 9a2.5 2.5 0 0 1 5 0a2.5 2.5 0 0 1-5 0ZM11.55 9.5a.5.5 0 0 0 0-1a.5.5 0 0 0 0 1Z",
    evenOdd: true,
  },
]);
export default ImageFileIcon;
