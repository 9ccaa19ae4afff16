/*
 * Strokes a level line across a box 4 high. A null or missing `color` gives the grey #90929E.
 */
import { Path, Svg } from "~/platform/svg";

function HorizontalLineSVG({ width = 45, color }: { width?: number; color?: string | null }) {
  return (
    <Svg width={width} height={4} viewBox="0 0 57 4" fill="none">
      <Path d="M0.06 2H56.06" stroke={color ?? "#90929E"} />
    </Svg>
  );
}

export { HorizontalLineSVG as HorizontalLineIcon, HorizontalLineSVG as default };
