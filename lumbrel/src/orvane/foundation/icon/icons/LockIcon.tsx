/*
 * Draws a padlock with holes in its body and shackle; the keyhole bar sits inside the body's hole
 * and fills again.
 */
import { createIcon } from "../createIcon";

export const LockIcon = createIcon("LockSVG", "iconPrimary", [
  {
    d: "M4 12A3 3 0 0 1 7 9V7A5 5 0 0 1 17 7V9a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3ZM6 19a1 1 0 0 0 1 1H17a1 1 0 0 0 1-1V12a1 1 0 0 0-1-1H7a1 1 0 0 0-1 1ZM15 7A3 3 0 0 0 9 7V9h6ZM11 13.5h2v4H11Z",
    evenOdd: true,
  },
]);
export default LockIcon;
