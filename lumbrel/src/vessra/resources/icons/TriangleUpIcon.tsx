/*
 * Draws a solid triangle pointing up, the mirror image of the downward one about y 10.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function TriangleUpSVG({ size = 20, color, testID = "TriangleUpSVG" }: TestableIconProps) {
  return <Drawing size={size} viewBox="0 0 20 20" color={color} testID={testID} paths={["M10 5.5L14.25 13H5.75Z"]} />;
}

export { TriangleUpSVG as TriangleUpIcon, TriangleUpSVG as default };
