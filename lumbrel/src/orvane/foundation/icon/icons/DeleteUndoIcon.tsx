/*
 * Draws an open bin with three specks and an upward arrow leaving it; the bin is one U-shaped
 * band.
 */
import { createIcon } from "../createIcon";

export const DeleteUndoIcon = createIcon("DeleteUndoSVG", "iconPrimary", [
  {
    d: "M4.4 6.3H6.41L7.53 19.95h8.94L17.59 6.3H19.6L18.32 21.95H5.68ZM7.793 6.293L12 2.086l4.207 4.207L14.793 7.707L13 5.914V12H11V5.914L9.207 7.707ZM8.3 13.8h2v1.8h-2ZM10.7 16.8h2v1.8h-2ZM13.7 14.4h2v1.8h-2Z",
  },
]);
export default DeleteUndoIcon;
