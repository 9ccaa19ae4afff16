/*
 * Draws an arrow to the left with rounded ends as one path, and passes on a test ID that callers
 * may replace.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function BackArrowSVG({ size = 24, color, testID = "BackArrowSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      testID={testID}
      paths={[
        "M3.81 11.25L9.68 5.38A0.75 0.75 0 1 0 8.62 4.32L1.47 11.47A0.75 0.75 0 0 0 1.47 12.53L8.62 19.68A0.75 0.75 0 0 0 9.68 18.62L3.81 12.75H22A0.75 0.75 0 0 0 22 11.25Z",
      ]}
    />
  );
}

export { BackArrowSVG as BackArrowIcon, BackArrowSVG as default };
