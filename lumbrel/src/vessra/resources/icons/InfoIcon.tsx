/*
 * Draws a letter i inside a ring. The ring is one path holding two circles, of radius 11.33 and
 * 10, while the dot and the stem have paths of their own.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function InfoSVG({ size = 18, color, testID = "InfoSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      themeColor="background"
      testID={testID}
      paths={[
        "M0.67 12a11.33 11.33 0 1 0 22.66 0a11.33 11.33 0 1 0 -22.66 0ZM2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0Z",
        "M10.64 7.38a1 1 0 1 0 2 0a1 1 0 1 0 -2 0Z",
        "M12.66 9.9H10.4V11.23H11.34V18.2H12.66Z",
      ]}
    />
  );
}

export { InfoSVG as InfoIcon, InfoSVG as default };
