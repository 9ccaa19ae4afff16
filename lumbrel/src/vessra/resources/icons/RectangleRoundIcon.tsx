/*
 * Draws the outline of a pill. The path runs 0.75 inside the box, half the stroke of 1.5, so the
 * line just reaches the edge uncut.
 */
import { Drawing } from "./Drawing";

function RectangleRoundSVG({
  width = 48,
  height = 20,
  color,
}: {
  width?: number;
  height?: number;
  color?: string | null;
}) {
  return (
    <Drawing
      width={width}
      height={height}
      viewBox="0 0 48 20"
      color={color}
      themeColor="neutral"
      strokeWidth={1.5}
      paths={["M10 0.75H38A9.25 9.25 0 0 1 38 19.25H10A9.25 9.25 0 0 1 10 0.75Z"]}
    />
  );
}

export { RectangleRoundSVG as RectangleRoundIcon, RectangleRoundSVG as default };
