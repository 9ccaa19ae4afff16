/*
 * Draws a payment card whose outline breaks off at the lower right, where two arcs form a split
 * circle.
 */
import { createIcon } from "../createIcon";

/**
 * The arcs curve around a point near (16.5, 16.5), with gaps between their ends.
 */
export const SubscriptionIcon = createIcon(
  "SubscriptionSVG",
  "iconPrimary",
  [
    {
      d: "M22 11H20V9H4V16A1 1 0 0 0 5 17H9V19H5A3 3 0 0 1 2 16V6A3 3 0 0 1 5 3H19A3 3 0 0 1 22 6ZM4 7H20V6A1 1 0 0 0 19 5H5A1 1 0 0 0 4 6ZM5 13H9V15H5ZM17.92 11.19L17.41 13.12A3.5 3.5 0 0 0 13.53 18.35L11.84 19.41A5.5 5.5 0 0 1 17.92 11.19ZM15.08 21.81L15.59 19.88A3.5 3.5 0 0 0 19.47 14.65L21.16 13.59A5.5 5.5 0 0 1 15.08 21.81Z",
      evenOdd: true,
    },
  ],
  { testID: "SubscriptionSVG" },
);
export default SubscriptionIcon;
