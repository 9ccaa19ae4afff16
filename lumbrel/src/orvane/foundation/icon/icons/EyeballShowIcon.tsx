/*
 * Draws an eye: even-odd leaves its rim, and the iris inside has a bite at the upper right for a
 * highlight.
 */
import { createIcon } from "../createIcon";

export const EyeballShowIcon = createIcon("EyeballShowSVG", "iconPrimary", [
  {
    d: "M1.6 12.5a11.57 11.57 0 0 1 20.8 0a11.57 11.57 0 0 1-20.8 0ZM12 17a9.721 9.721 0 0 0 8.2-4.5a9.721 9.721 0 0 0-16.4 0A9.721 9.721 0 0 0 12 17ZM8.5 12.5a3.5 3.5 0 0 1 4.633-3.312a1.25 1.25 0 0 0 1.889 1.545A3.495 3.495 0 0 1 12 16a3.5 3.5 0 0 1-3.5-3.5Z",
    evenOdd: true,
  },
]);
export default EyeballShowIcon;
