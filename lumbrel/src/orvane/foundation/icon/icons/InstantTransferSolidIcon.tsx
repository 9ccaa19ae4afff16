/*
 * Draws a lightning bolt as one closed subpath with no hole, hence no evenOdd flag.
 */
import { createIcon } from "../createIcon";

export const InstantTransferSolidIcon = createIcon("InstantTransferSolidSVG", "iconPrimary", [
  { d: "M14 2v8h4.586a1.414 1.414 0 0 1 1 2.414L10 22V14H5.414a1.414 1.414 0 0 1-1-2.414Z" },
]);
export default InstantTransferSolidIcon;
