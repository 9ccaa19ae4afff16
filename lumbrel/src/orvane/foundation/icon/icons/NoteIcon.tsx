/*
 * Draws a page with a cut lower-right corner and three text lines inside.
 */
import { createIcon } from "../createIcon";

export const NoteIcon = createIcon("NoteSVG", "iconPrimary", [
  { d: "M3 3H21V15.4L15.4 21H3ZM5 19h9.572L19 14.572V5H5ZM8 7h8V9H8ZM8 11h8v2H8ZM8 15h4v2H8Z", evenOdd: true },
]);
export default NoteIcon;
