/*
 * Draws a solid triangle pointing down, from a base of 8.5 units to a tip 7.5 lower.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function TriangleDownSVG({ size = 20, color, testID = "TriangleDownSVG" }: TestableIconProps) {
  return <Drawing size={size} viewBox="0 0 20 20" color={color} testID={testID} paths={["M10 14.5L14.25 7H5.75Z"]} />;
}

export { TriangleDownSVG as TriangleDownIcon, TriangleDownSVG as default };
