/*
 * Draws three dots in a column. Each has radius 2 and their centres lie 8 units apart, at y 4, 12
 * and 20.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function MoreSVG({ size = 24, color, testID = "MoreSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      testID={testID}
      paths={[
        "M10 4a2 2 0 1 0 4 0a2 2 0 1 0 -4 0Z",
        "M10 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0Z",
        "M10 20a2 2 0 1 0 4 0a2 2 0 1 0 -4 0Z",
      ]}
    />
  );
}

export { MoreSVG as MoreIcon, MoreSVG as default };
