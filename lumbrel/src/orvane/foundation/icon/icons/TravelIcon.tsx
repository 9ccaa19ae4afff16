/*
 * Draws a suitcase: the even-odd rule cuts the handle's opening and three panels out of one
 * silhouette, which leaves the frame and two straps.
 */
import { createIcon } from "../createIcon";

export const TravelIcon = createIcon(
  "TravelSVG",
  "iconPrimary",
  [
    {
      d: "M8.25 6C8.25 3.79 9.93 2 12 2C14.07 2 15.75 3.79 15.75 6H19A3 3 0 0 1 22 9V18A3 3 0 0 1 19 21H5A3 3 0 0 1 2 18V9A3 3 0 0 1 5 6ZM10.25 6H13.75C13.75 4.9 12.97 4 12 4C11.03 4 10.25 4.9 10.25 6ZM7 8H5A1 1 0 0 0 4 9V18A1 1 0 0 0 5 19H7ZM15 8H9V19H15ZM17 8V19H19A1 1 0 0 0 20 18V9A1 1 0 0 0 19 8Z",
      evenOdd: true,
    },
  ],
  { testID: "TravelSVG" },
);
export default TravelIcon;
