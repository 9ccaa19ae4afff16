/*
 * Draws a full dot with the same outer circle as the empty ellipse, so one can replace the other.
 */
import { Drawing } from "./Drawing";

function EllipseFilledSVG({ size = 10, fillColor }: { size?: number; fillColor?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 10 10"
      color={fillColor}
      themeColor="action"
      paths={["M0 5a5 5 0 1 0 10 0a5 5 0 1 0 -10 0Z"]}
    />
  );
}

export { EllipseFilledSVG as EllipseFilledIcon, EllipseFilledSVG as default };
