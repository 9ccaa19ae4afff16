/*
 * Draws a card, open at the lower right, with a barred circle there. Two even-odd holes in the
 * disc leave its rim and the bar.
 */
import { createIcon } from "../createIcon";

export const DeclineIcon = createIcon(
  "DeclineSVG",
  "iconPrimary",
  [
    {
      d: "M22 11H20V9H4V16A1 1 0 0 0 5 17H9V19H5A3 3 0 0 1 2 16V6A3 3 0 0 1 5 3H19A3 3 0 0 1 22 6ZM4 7H20V6A1 1 0 0 0 19 5H5A1 1 0 0 0 4 6ZM5 13H9V15H5ZM10.95 16.5A5.5 5.5 0 1 1 21.95 16.5A5.5 5.5 0 1 1 10.95 16.5ZM13.37 18.17L18.12 13.42A3.5 3.5 0 0 0 13.37 18.17ZM14.78 19.58A3.5 3.5 0 0 0 19.53 14.83Z",
      evenOdd: true,
    },
  ],
  { testID: "DeclineSVG" },
);
export default DeclineIcon;
