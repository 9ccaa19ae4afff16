/*
 * Draws a ring with two upright bars that fill again inside the ring's hole.
 */
import { createIcon } from "../createIcon";

export const PauseIcon = createIcon("PauseSVG", "iconPrimary", [
  {
    d: "M2 12a10 10 0 0 1 20 0A10 10 0 0 1 2 12ZM12 20A8 8 0 0 0 12 4a8 8 0 0 0 0 16ZM9 8h2v8H9ZM13 8h2v8H13Z",
    evenOdd: true,
  },
]);
export default PauseIcon;
