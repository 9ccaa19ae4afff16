/*
 * Draws a slanted pencil; even-odd cuts four holes, and the lines left between them mark off tip,
 * shaft, band and end.
 */
import { createIcon } from "../createIcon";

export const EditIcon = createIcon("EditSVG", "iconPrimary", [
  {
    d: "M13.697 4.364a4 4 0 0 1 5.656 0l.283.283a4 4 0 0 1 0 5.656L9.878 20.062L2.1 21.9l1.838-7.778ZM4.791 19.209l3.425-.81L5.601 15.784ZM14.192 12.92L11.08 9.808L6.767 14.122l3.111 3.111ZM16.666 10.445L13.555 7.334l-1.061 1.06l3.112 3.112ZM18.151 8.96a2.1 2.1 0 0 0 0-2.97l-.141-.141a2.1 2.1 0 0 0-2.97 0l-.071.07l3.112 3.112Z",
    evenOdd: true,
  },
]);
export default EditIcon;
