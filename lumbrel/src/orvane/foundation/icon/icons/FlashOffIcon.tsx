/*
 * Draws a lightning bolt already split into two open pieces, with a diagonal bar through the gap,
 * so it needs no even-odd filling.
 */
import { createIcon } from "../createIcon";

export const FlashOffIcon = createIcon("FlashOffSVG", "iconPrimary", [
  {
    d: "M8.9 2h9.2L15.5 8h2.511a.9.9 0 0 1 .728 1.43l-2.731 3.749l-1.432-1.431L15.849 10H12.828l-.261-.261L15.054 4H10.243L9.251 6.423L7.718 4.889ZM9 22.8V15H4.921a.9.9 0 0 1-.833-1.241L6.075 8.903l1.533 1.534L6.559 13h3.613l.828.828v2.829l1.192-1.636l1.432 1.431ZM4.707 3.293l16 16l-1.414 1.414l-16-16Z",
  },
]);
export default FlashOffIcon;
