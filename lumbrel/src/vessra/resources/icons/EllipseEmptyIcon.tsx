/*
 * Draws a ring 1.5 thick, from circles of radius 5 and 3.5, by default in the theme's action
 * colour.
 */
import { Drawing, type IconProps } from "./Drawing";

function EllipseEmptySVG({ size = 10, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 10 10"
      color={color}
      themeColor="action"
      paths={["M0 5a5 5 0 1 0 10 0a5 5 0 1 0 -10 0ZM1.5 5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0Z"]}
    />
  );
}

export { EllipseEmptySVG as EllipseEmptyIcon, EllipseEmptySVG as default };
