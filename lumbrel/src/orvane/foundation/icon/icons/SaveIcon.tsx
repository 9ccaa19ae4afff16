/*
 * Draws a floppy disk with a cut corner, a slotted shutter and a ring below.
 */
import { createIcon } from "../createIcon";

export const SaveIcon = createIcon("SaveSVG", "iconPrimary", [
  {
    d: "M3 3H15.4L21 8.6V21H3ZM5 19H19V9.428l-3-3V8.5H8V5H5ZM10 6.5h4V5H10ZM8 13.5a4 4 0 0 1 8 0a4 4 0 0 1-8 0ZM12 15.5a2 2 0 0 0 0-4a2 2 0 0 0 0 4Z",
    evenOdd: true,
  },
]);
export default SaveIcon;
