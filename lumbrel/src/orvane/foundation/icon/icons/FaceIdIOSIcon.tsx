/*
 * Draws two eyes, a nose and a smile within four corner brackets. Each part is a separate filled
 * shape, so no hole is needed.
 */
import { createIcon } from "../createIcon";

export const FaceIdIOSIcon = createIcon("FaceIdIOSSVG", "iconPrimary", [
  {
    d: "M3 10V7.5c0-2.197 1.803-4 4-4H9.5v2H7c-1.116 0-2 .884-2 2V10ZM19 10V7.5c0-1.116-.884-2-2-2H14.5v-2H17c2.197 0 4 1.803 4 4V10ZM5 15v2.5c0 1.116.884 2 2 2H9.5v2H7c-2.197 0-4-1.803-4-4V15ZM21 15v2.5c0 2.197-1.803 4-4 4H14.5v-2H17c1.116 0 2-.884 2-2V15ZM7 9H9v2.5H7ZM15 9h2v2.5H15ZM11 8h2v5.5H10v-2h1ZM9.6 14.8a3 3 0 0 0 4.8 0L16 16a5 5 0 0 1-8 0Z",
  },
]);
export default FaceIdIOSIcon;
