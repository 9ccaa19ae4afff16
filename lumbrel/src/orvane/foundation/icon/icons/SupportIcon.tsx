/*
 * Draws an open book with a magnifying glass over its lower right.
 */
import { createIcon } from "../createIcon";

/**
 * The right-hand page's outline stops at y = 10.5 to leave room for the glass, which is a separate
 * shape with its own hole.
 */
export const SupportIcon = createIcon(
  "SupportSVG",
  "iconPrimary",
  [
    {
      d: "M10.02 20.5V19.6A1.5 1.5 0 0 0 8.52 18.1H2V5H8.52A3.49 3.49 0 0 1 11.02 6.05A3.49 3.49 0 0 1 13.52 5H20.05V10.5H18.05V7H13.52A1.5 1.5 0 0 0 12.02 8.5V20.5ZM10.02 16.44V8.5A1.5 1.5 0 0 0 8.52 7H4V16.1H8.52A3.48 3.48 0 0 1 10.02 16.44Z",
      evenOdd: true,
    },
    {
      d: "M19.58 17.17L22.21 19.79L20.79 21.21L18.17 18.58A3.5 3.5 0 1 1 19.58 17.17ZM16.5 14A1.5 1.5 0 1 0 16.5 17A1.5 1.5 0 1 0 16.5 14Z",
      evenOdd: true,
    },
  ],
  { testID: "SupportSVG" },
);
export default SupportIcon;
