/*
 * Draws a chevron as a filled outline with its tip pointing down, at (10, 15).
 */
import { Drawing, type IconProps } from "./Drawing";

function ChevronDownSVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={["M10 12.88L4.66 7.54L3.6 8.6L10 15L16.4 8.6L15.34 7.54Z"]}
    />
  );
}

export { ChevronDownSVG as ChevronDownIcon, ChevronDownSVG as default };
