/*
 * Draws a card with the edge of a second behind it; the stripe is what two even-odd holes leave
 * between them.
 */
import { createIcon } from "../createIcon";

export const CardsIcon = createIcon(
  "CardsSVG",
  "iconPrimary",
  [
    {
      d: "M8 7H19A3 3 0 0 1 22 10V17A3 3 0 0 1 19 20H8A3 3 0 0 1 5 17V10A3 3 0 0 1 8 7ZM7 11H20V10A1 1 0 0 0 19 9H8A1 1 0 0 0 7 10ZM7 13V17A1 1 0 0 0 8 18H19A1 1 0 0 0 20 17V13ZM8 15H11V17H8ZM15 6H6A2 2 0 0 0 4 8V16H2V8A4 4 0 0 1 6 4H15Z",
      evenOdd: true,
    },
  ],
  { testID: "CardsSVG" },
);
export default CardsIcon;
