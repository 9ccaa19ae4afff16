/*
 * Draws a receipt with a jagged foot and three lines of text.
 */
import { createIcon } from "../createIcon";

/**
 * The test identifier has no "s", unlike the drawing's name, and icons.test.tsx expects that.
 */
export const TransactionsIcon = createIcon(
  "TransactionsSVG",
  "iconPrimary",
  [
    {
      d: "M4 2H20V22.06L16.73 20.4L14.33 21.94L12 20.4L9.67 21.94L7.28 20.4L4 22.06ZM18 4H6V19.05L7.28 18.4L9.67 19.94L12 18.4L14.33 19.94L16.73 18.4L18 19.04ZM9 6H13.5V8H9ZM9 10H15V12H9ZM9 14H15V16H9Z",
      evenOdd: true,
    },
  ],
  { testID: "TransactionSVG" },
);
export default TransactionsIcon;
