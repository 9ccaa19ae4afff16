/*
 * Draws a pie that lacks its right-hand slice, with an upward arrow in the space; even-odd turns
 * the pie into an outline.
 */
import { createIcon } from "../createIcon";

export const BudgetLimitIncreaseIcon = createIcon(
  "BudgetLimitIncreaseSVG",
  "iconPrimary",
  [
    {
      d: "M11.7 2.27V11.64L18.54 16.71A9.2 9.2 0 1 1 11.7 2.27ZM9.7 4.36A7.2 7.2 0 1 0 15.57 17L9.7 12.65ZM13.1 5.9L17.8 1.2L22.5 5.9L21.09 7.31L18.8 5.03V12.6H16.8V5.03L14.51 7.31Z",
      evenOdd: true,
    },
  ],
  { testID: "BudgetLimitIncreaseSVG" },
);
export default BudgetLimitIncreaseIcon;
