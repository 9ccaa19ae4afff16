/*
 * Draws a closing cross with rounded ends.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

/**
 * One outline runs round the whole cross and never crosses itself, so even-odd filling leaves no
 * hole in the middle.
 */
function CloseSVG({ size = 24, color, testID = "CloseSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      testID={testID}
      paths={[
        "M12 10.94L5.53 4.47A0.75 0.75 0 0 0 4.47 5.53L10.94 12L4.47 18.47A0.75 0.75 0 0 0 5.53 19.53L12 13.06L18.47 19.53A0.75 0.75 0 0 0 19.53 18.47L13.06 12L19.53 5.53A0.75 0.75 0 0 0 18.47 4.47Z",
      ]}
    />
  );
}

export { CloseSVG as CloseIcon, CloseSVG as default };
