/*
 * Draws a chevron as a filled outline with its tip pointing left, at (5, 10).
 */
import { Drawing, type IconProps } from "./Drawing";

function ChevronLeftSVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={["M7.12 10L12.46 4.66L11.4 3.6L5 10L11.4 16.4L12.46 15.34Z"]}
    />
  );
}

export { ChevronLeftSVG as ChevronLeftIcon, ChevronLeftSVG as default };
