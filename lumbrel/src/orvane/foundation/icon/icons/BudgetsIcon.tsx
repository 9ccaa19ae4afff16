/*
 * Draws a pie with its left slice pulled out; an even-odd hole in each part leaves just the
 * outlines.
 */
import { createIcon } from "../createIcon";

export const BudgetsIcon = createIcon(
  "BudgetsSVG",
  "iconPrimary",
  [
    {
      d: "M12.1 3.13A9.2 9.2 0 1 1 5.26 17.57L12.1 12.5ZM14.1 5.22V13.51L8.23 17.86A7.2 7.2 0 1 0 14.1 5.22ZM9.8 2.2V11.4L3.72 15.91A8.6 8.6 0 0 1 9.8 2.2ZM7.8 4.78A6.61 6.61 0 0 0 4.37 12.94L7.8 10.39Z",
      evenOdd: true,
    },
  ],
  { testID: "BudgetsSVG" },
);
export default BudgetsIcon;
