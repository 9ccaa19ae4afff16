/*
 * Draws a shield with a tick. The shield's outer and inner edges are two loops of the first path,
 * so a new shape needs both changed to keep the border even. The tick is a filled contour of six
 * corners.
 */
import { Drawing, type TestableIconProps } from "./Drawing";

function VerifyShieldSVG({ size = 20, color, testID = "VerifyShieldSVG" }: TestableIconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID={testID}
      paths={[
        "M10.49 0.33L10.06 0.04L9.64 0.33A11.81 11.81 0 0 1 2.7 2.45H2.02L1.95 3.13C1.31 10.23 3.16 16.19 9.7 19.71L10.06 19.9L10.42 19.71C16.95 16.18 18.79 10.22 18.15 3.13L18.08 2.45H17.4A11.71 11.71 0 0 1 10.49 0.33ZM10.06 1.85A13.18 13.18 0 0 1 3.39 3.93C2.98 10 4.55 15.05 10.06 18.19C15.56 15.05 17.12 9.99 16.71 3.93A13.07 13.07 0 0 1 10.06 1.85Z",
        "M8.9 12.44L6.53 10.07L5.47 11.13L8.9 14.56L14.83 8.63L13.77 7.57Z",
      ]}
    />
  );
}

export { VerifyShieldSVG as VerifyShieldIcon, VerifyShieldSVG as default };
