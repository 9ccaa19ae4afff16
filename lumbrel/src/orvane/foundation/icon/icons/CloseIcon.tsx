/*
 * Draws a bare cross as one outline, so its arms don't overlap at the centre.
 */
import { createIcon } from "../createIcon";

export const CloseIcon = createIcon("CloseSVG", "iconPrimary", [
  {
    d: "M4.707 3.293L12 10.586l7.293-7.293l1.414 1.414L13.414 12l7.293 7.293l-1.414 1.414L12 13.414L4.707 20.707L3.293 19.293L10.586 12L3.293 4.707Z",
  },
]);
export default CloseIcon;
