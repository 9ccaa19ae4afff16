/*
 * Draws three ringed nodes in a triangle, joined by bars.
 */
import { createIcon } from "../createIcon";

/**
 * The first subpath traces the whole silhouette, the second clears the space between the bars, and
 * the last three open the nodes.
 */
export const NetworkIcon = createIcon(
  "NetworkSVG",
  "iconPrimary",
  [
    {
      d: "M9.61 6H14.44A3.5 3.5 0 1 1 17.05 10.42L14.5 15.05A3.5 3.5 0 1 1 9.51 15.04L6.98 10.42A3.5 3.5 0 1 1 9.61 6ZM14.44 8H9.61A3.5 3.5 0 0 1 8.74 9.46L11.27 14.08A3.53 3.53 0 0 1 12.75 14.08L15.3 9.45A3.5 3.5 0 0 1 14.44 8ZM6.25 5.5A1.5 1.5 0 1 0 6.25 8.5A1.5 1.5 0 1 0 6.25 5.5ZM17.8 5.5A1.5 1.5 0 1 0 17.8 8.5A1.5 1.5 0 1 0 17.8 5.5ZM12 16A1.5 1.5 0 1 0 12 19A1.5 1.5 0 1 0 12 16Z",
      evenOdd: true,
    },
  ],
  { testID: "NetworkSVG" },
);
export default NetworkIcon;
