/*
 * Draws a chevron that points left, as one shape with six corners. The default size and the box
 * are both 9 by 16.
 */
import { Drawing } from "./Drawing";

function PreviousIndicatorSVG({
  width = 9,
  height = 16,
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
      viewBox="0 0 9 16"
      color={fillColor}
      themeColor="neutralStrong"
      paths={["M2.57 9L9.54 2.04L8.26 0.76L0.03 9L8.26 17.24L9.54 15.96Z"]}
    />
  );
}

export { PreviousIndicatorSVG as PreviousIndicatorIcon, PreviousIndicatorSVG as default };
