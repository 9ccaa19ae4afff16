/*
 * Draws a stall on two wheels under an awning with a scalloped edge. The even-odd rule opens the
 * awning and the wheels' hubs, so those shapes are sub-paths of the outline that they are cut
 * from.
 */
import { createIcon } from "../createIcon";

export const VendorsIcon = createIcon(
  "VendorsSVG",
  "iconPrimary",
  [
    {
      d: "M10.38 3H19.13L20.82 6.5H20.98A2.33 2.33 0 0 1 17.37 8.84A2.33 2.33 0 0 1 14.75 8.85A2.33 2.33 0 0 1 12.12 8.84A2.33 2.33 0 0 1 8.52 6.5H8.68ZM17.89 5H11.62L10.55 7.2H18.95Z",
      evenOdd: true,
    },
    {
      d: "M7.5 8H6.29L4.5 12H7V10H9V14H4V18H5.1A2.75 2.75 0 0 1 10.4 18H13.6A2.75 2.75 0 0 1 18.9 18H20V10H22V18A2 2 0 0 1 20 20H18.7A2.75 2.75 0 0 1 13.8 20H10.2A2.75 2.75 0 0 1 5.3 20H4A2 2 0 0 1 2 18V12H2.31L4.99 6H7.5ZM7.75 18A.75 .75 0 1 0 7.75 19.5A.75 .75 0 1 0 7.75 18ZM16.25 18A.75 .75 0 1 0 16.25 19.5A.75 .75 0 1 0 16.25 18Z",
      evenOdd: true,
    },
    { d: "M13 10V12H16V10H18V14H11V10Z" },
  ],
  { testID: "VendorsSVG" },
);
export default VendorsIcon;
