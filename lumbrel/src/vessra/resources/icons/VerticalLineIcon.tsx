/*
 * Draws an upright line as a filled rectangle, 1.8 units wide. The width stays 2 while the caller
 * sets the height.
 */
import { Drawing } from "./Drawing";

function VerticalLineSVG({ height = 20, color }: { height?: number; color?: string | null }) {
  return (
    <Drawing
      width={2}
      height={height}
      viewBox="0 0 2 20"
      color={color}
      themeColor="neutralSoft"
      paths={["M1.9 0.4H0.1V19.6H1.9Z"]}
    />
  );
}

export { VerticalLineSVG as VerticalLineIcon, VerticalLineSVG as default };
