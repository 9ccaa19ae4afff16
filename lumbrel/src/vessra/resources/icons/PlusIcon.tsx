/*
 * Draws a plus as one outline of twelve corners, with arms 1.5 units thick that cross at the
 * centre (10, 10).
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function PlusSVG({ size = 20, color, testID = "PlusSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID={testID}
      paths={["M9.25 3H10.75V9.25H17V10.75H10.75V17H9.25V10.75H3V9.25H9.25Z"]}
    />
  );
}

export { PlusSVG as PlusIcon, PlusSVG as default };
