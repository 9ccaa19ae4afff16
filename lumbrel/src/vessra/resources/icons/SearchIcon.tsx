/*
 * Draws a magnifying glass in one path. Handle and rim form the outer loop; the inner circle of
 * radius 5.1 leaves a rim 1.5 thick within 6.6.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function SearchSVG({ size = 24, color, testID = "SearchSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      themeColor="neutralStrong"
      testID={testID}
      paths={[
        "M14.71 15.77L18.74 19.8A0.75 0.75 0 0 0 19.8 18.74L15.77 14.71A6.6 6.6 0 1 0 12.77 16.83A6.6 6.6 0 0 0 14.71 15.77ZM5.5 10.6a5.1 5.1 0 1 0 10.2 0a5.1 5.1 0 1 0 -10.2 0Z",
      ]}
    />
  );
}

export { SearchSVG as SearchIcon, SearchSVG as default };
