/*
 * Draws a lidded bin with two upright bars, filled inside its even-odd hole.
 */
import { createIcon } from "../createIcon";

export const DeleteIcon = createIcon("DeleteSVG", "iconPrimary", [
  {
    d: "M3 5H8V2h8V5h5V7H19.44l-1 15H5.56l-1-15H3ZM14 4H10V5h4ZM7.44 20h9.12l.87-13H6.57ZM9 9.5h2v8H9ZM13 9.5h2v8H13Z",
    evenOdd: true,
  },
]);
export default DeleteIcon;
