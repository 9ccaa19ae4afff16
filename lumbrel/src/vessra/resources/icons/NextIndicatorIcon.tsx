/*
 * Draws a chevron that points right, as one shape with six corners. Its tip is at x 9.97, so it
 * takes up the left half of the box.
 */
import { Drawing } from "./Drawing";

function NextIndicatorSVG({
  width = 20,
  height = 20,
  fillColor,
}: {
  width?: number;
  height?: number;
  fillColor?: string | null;
}) {
  return (
    <Drawing
      width={width}
      height={height}
      viewBox="0 0 20 20"
      color={fillColor}
      themeColor="neutralStrong"
      testID="NextIndicatorSVG"
      paths={["M9.97 9L1.74 0.76L0.46 2.04L7.43 9L0.46 15.96L1.74 17.24Z"]}
    />
  );
}

export { NextIndicatorSVG as NextIndicatorIcon, NextIndicatorSVG as default };
