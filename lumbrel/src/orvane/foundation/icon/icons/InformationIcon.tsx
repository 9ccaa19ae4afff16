/*
 * Draws a ring around a letter i; its dot and stem lie inside the ring's hole, so even-odd filling
 * paints them again.
 */
import { createIcon } from "../createIcon";

export const InformationIcon = createIcon("InformationSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM12 20A8 8 0 0 0 12 4a8 8 0 0 0 0 16ZM10.8 7.3a1.25 1.25 0 0 1 2.5 0a1.25 1.25 0 0 1-2.5 0ZM10.9 9.75a.25.25 0 0 1 .25-.25H12.9a.25.25 0 0 1 .25.25V17.5a.25.25 0 0 1-.25.25H11.15a.25.25 0 0 1-.25-.25Z",
    evenOdd: true,
  },
]);
export default InformationIcon;
