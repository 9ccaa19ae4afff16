/*
 * Draws a solid map pin with a round hole of radius 3 in its head.
 */
import { createIcon } from "../createIcon";

export const MapPinIcon = createIcon("MapPinSVG", "iconPrimary", [
  {
    d: "M5 9A7 7 0 0 1 19 9a6.988 6.988 0 0 1-1.157 3.857L12 22L6.157 12.857A6.991 6.991 0 0 1 5 9ZM12 12a3 3 0 0 0 0-6a3 3 0 0 0 0 6Z",
    evenOdd: true,
  },
]);
export default MapPinIcon;
