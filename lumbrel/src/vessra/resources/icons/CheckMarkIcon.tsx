/*
 * Draws a tick as one open line with round ends, 2 units thick, by default in the theme's success
 * colour.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function CheckMarkSVG({ size = 24, color, testID = "CheckMarkSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      themeColor="success"
      strokeWidth={2}
      testID={testID}
      paths={["M4 12.99L7.79 16.78A1 1 0 0 0 9.2 16.78L20 6"]}
    />
  );
}

export { CheckMarkSVG as CheckMarkIcon, CheckMarkSVG as default };
