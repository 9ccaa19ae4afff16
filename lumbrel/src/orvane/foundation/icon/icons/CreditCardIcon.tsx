/*
 * Draws a card with two short lines; its stripe, from 8.2 to 10.2, is what two even-odd holes
 * leave between them.
 */
import { createIcon } from "../createIcon";

export const CreditCardIcon = createIcon(
  "CreditCardSVG",
  "iconPrimary",
  [
    {
      d: "M5 4H19A3 3 0 0 1 22 7V17A3 3 0 0 1 19 20H5A3 3 0 0 1 2 17V7A3 3 0 0 1 5 4ZM4 8.2H20V7A1 1 0 0 0 19 6H5A1 1 0 0 0 4 7ZM4 10.2V17A1 1 0 0 0 5 18H19A1 1 0 0 0 20 17V10.2ZM5 12H12V14H5ZM5 15H9V17H5Z",
      evenOdd: true,
    },
  ],
  { testID: "CreditCardSVG" },
);
export default CreditCardIcon;
