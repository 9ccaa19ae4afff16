/*
 * Draws a question mark in a speech bubble. The bubble's outer and inner edges share the first
 * path, with the tail at the lower right; the hook and the square dot of the mark follow
 * separately.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function NavigationHelpSVG({ size = 20, color, testID = "NavigationHelpSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID={testID}
      paths={[
        "M17 0H3A2 2 0 0 0 1 2V15A2 2 0 0 0 3 17H15.25L19 19.79V2A2 2 0 0 0 17 0ZM3 1.5H17A0.5 0.5 0 0 1 17.5 2V16.81L15.75 15.5H3A0.5 0.5 0 0 1 2.5 15V2A0.5 0.5 0 0 1 3 1.5Z",
        "M7.05 6.4H8.55A1.45 1.45 0 1 1 10 7.85H9.25V10.25H10.75V9.25A2.95 2.95 0 1 0 7.05 6.4Z",
        "M10.75 11.25H9.25V12.75H10.75Z",
      ]}
    />
  );
}

export { NavigationHelpSVG as NavigationHelpIcon, NavigationHelpSVG as default };
