/*
 * Draws a roof above one continuous band that folds to form both walls and the doorway.
 */
import { createIcon } from "../createIcon";

export const HomeIcon = createIcon(
  "HomeSVG",
  "iconPrimary",
  [
    {
      d: "M2.36 10.23L12 2.2L21.64 10.23L20.36 11.77L12 4.8L3.64 11.77ZM7 11V19H9V11H15V19H17V11H19V21H13V13H11V21H5V11Z",
    },
  ],
  { testID: "HomeSVG" },
);
export default HomeIcon;
