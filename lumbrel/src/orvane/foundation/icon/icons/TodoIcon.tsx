/*
 * Draws a clipboard with a tick across its open right side. The even-odd rule cuts the slot in the
 * clip.
 */
import { createIcon } from "../createIcon";

export const TodoIcon = createIcon(
  "TodoSVG",
  "iconPrimary",
  [
    {
      d: "M8.5 6H6V19A1 1 0 0 0 7 20H17.05A1 1 0 0 0 18.05 19V13.5H20.05V19A3 3 0 0 1 17.05 22H7A3 3 0 0 1 4 19V4H8.5V2H15.5V7H8.5ZM13.5 4H10.5V5H13.5Z",
      evenOdd: true,
    },
    { d: "M8.75 11.34L11.03 13.96L16.77 7.82L18.23 9.18L10.97 16.94L7.25 12.66Z" },
  ],
  { testID: "TodoSVG" },
);
export default TodoIcon;
