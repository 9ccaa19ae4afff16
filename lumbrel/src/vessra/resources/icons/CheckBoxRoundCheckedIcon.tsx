/*
 * Draws a ticked round check box, by default in the theme's action colour.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The tick is a hole in the disc, not a second colour, so the background shows through.
 */
function CheckBoxRoundCheckedSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 26 26"
      color={color}
      themeColor="action"
      testID="CheckBoxRoundCheckedSVG"
      paths={[
        "M0.75 13a12.25 12.25 0 1 0 24.5 0a12.25 12.25 0 1 0 -24.5 0ZM8.07 12.49L10.7 15.35L17.93 7.58L19.47 9.02L10.7 18.45L6.53 13.91Z",
      ]}
    />
  );
}

export { CheckBoxRoundCheckedSVG as CheckBoxRoundCheckedIcon, CheckBoxRoundCheckedSVG as default };
