/*
 * Draws a ticked square check box in one colour.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The tick is a contour inside the filled square, so even-odd filling cuts it out and whatever
 * lies behind the icon shows through it.
 */
function CheckBoxCheckedSVG({ size = 18, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 18 18"
      color={color}
      testID="CheckBoxCheckedSVG"
      paths={[
        "M2.5 0.25H15.5A2.25 2.25 0 0 1 17.75 2.5V15.5A2.25 2.25 0 0 1 15.5 17.75H2.5A2.25 2.25 0 0 1 0.25 15.5V2.5A2.25 2.25 0 0 1 2.5 0.25ZM5.27 9.41L7.09 11.54L12.73 4.82A0.75 0.75 0 0 1 13.87 5.78L7.67 13.18A0.75 0.75 0 0 1 6.53 13.19L4.13 10.39A0.75 0.75 0 1 1 5.27 9.41Z",
      ]}
    />
  );
}

export { CheckBoxCheckedSVG as CheckBoxCheckedIcon, CheckBoxCheckedSVG as default };
