/*
 * Draws an open padlock: the shackle's left leg ends at 7.5, above the body's top edge at 9.
 */
import { createIcon } from "../createIcon";

export const UnlockIcon = createIcon("UnlockSVG", "iconPrimary", [
  {
    d: "M15 9V7A3 3 0 0 0 9 7V7.5H7V7A5 5 0 0 1 17 7V9A3 3 0 0 1 20 12V19A3 3 0 0 1 17 22H7A3 3 0 0 1 4 19V12A3 3 0 0 1 7 9ZM17 11H7A1 1 0 0 0 6 12V19A1 1 0 0 0 7 20H17A1 1 0 0 0 18 19V12A1 1 0 0 0 17 11ZM10 14H14V16H10Z",
    evenOdd: true,
  },
]);
export default UnlockIcon;
