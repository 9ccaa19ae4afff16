/*
 * Draws a ring and then a plus sign as a separate shape centred in the ring's hole.
 */
import { createIcon } from "../createIcon";

export const QuickActionsIcon = createIcon(
  "QuickActionsSVG",
  "iconPrimary",
  [
    { d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM12 4A8 8 0 1 0 12 20A8 8 0 1 0 12 4Z", evenOdd: true },
    { d: "M7 11H11V7H13V11H17V13H13V17H11V13H7Z" },
  ],
  { testID: "QuickActionsSVG" },
);
export default QuickActionsIcon;
