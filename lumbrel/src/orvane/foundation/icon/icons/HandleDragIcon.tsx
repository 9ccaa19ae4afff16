/*
 * Draws a drag grip of eight 3-unit squares in two columns of four.
 */
import { createIcon } from "../createIcon";

export const HandleDragIcon = createIcon("HandleDragSVG", "iconPrimary", [
  { d: "M8 3h3V6H8ZM13 3h3V6H13ZM8 8h3v3H8ZM13 8h3v3H13ZM8 13h3v3H8ZM13 13h3v3H13ZM8 18h3v3H8ZM13 18h3v3H13Z" },
]);
export default HandleDragIcon;
