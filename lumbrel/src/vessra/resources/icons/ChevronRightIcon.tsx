/*
 * Draws a chevron as a filled outline with its tip pointing right, at (15, 10), under a fixed
 * testID.
 */
import { Drawing, type IconProps } from "./Drawing";

function ChevronRightSVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID="ChevronRightSVG"
      paths={["M12.88 10L7.54 15.34L8.6 16.4L15 10L8.6 3.6L7.54 4.66Z"]}
    />
  );
}

export { ChevronRightSVG as ChevronRightIcon, ChevronRightSVG as default };
