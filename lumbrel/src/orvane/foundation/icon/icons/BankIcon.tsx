/*
 * Draws a gable over four columns and two base bars; even-odd hollows the gable into an outline.
 */
import { createIcon } from "../createIcon";

export const BankIcon = createIcon("BankSVG", "iconPrimary", [
  {
    d: "M11.582 2.616a.8.8 0 0 1 .836 0l7.646 4.679A.92.92 0 0 1 19.584 9H4.416a.92.92 0 0 1-.48-1.705ZM8.1 7h7.8L12 4.67ZM5 10H7v5H5ZM9 10h2v5H9ZM13.1 10h2v5h-2ZM17 10h2v5H17ZM4 16.1H20v2H4ZM4 19H20v2H4Z",
    evenOdd: true,
  },
]);
export default BankIcon;
