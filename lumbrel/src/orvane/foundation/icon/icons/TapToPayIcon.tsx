/*
 * Draws four arcs that grow from left to right, as sub-paths of one path, so that they share a
 * single fill and colour.
 */
import { createIcon } from "../createIcon";

export const TapToPayIcon = createIcon(
  "TapToPaySVG",
  "iconPrimary",
  [
    {
      d: "M4.8 15.4L4 13.4A1.51 1.51 0 0 0 4 10.6L4.8 8.6A3.66 3.66 0 0 1 4.8 15.4ZM9.19 6.5A8.86 8.86 0 0 1 9.19 17.5L7.5 16.16A6.71 6.71 0 0 0 7.5 7.84ZM12.97 4.2A13.73 13.73 0 0 1 12.97 19.8L11.2 18.58A11.58 11.58 0 0 0 11.2 5.42ZM16.57 2A17.52 17.52 0 0 1 16.57 22L14.8 20.77A15.37 15.37 0 0 0 14.8 3.23Z",
    },
  ],
  { testID: "TapToPaySVG" },
);
export default TapToPayIcon;
