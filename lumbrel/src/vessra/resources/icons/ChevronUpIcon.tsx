/*
 * Draws a chevron as a filled outline with its tip pointing up, at (10, 5).
 */
import { Drawing, type IconProps } from "./Drawing";

function ChevronUpSVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={["M10 7.12L15.34 12.46L16.4 11.4L10 5L3.6 11.4L4.66 12.46Z"]}
    />
  );
}

export { ChevronUpSVG as ChevronUpIcon, ChevronUpSVG as default };
