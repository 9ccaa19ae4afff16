/*
 * Draws an empty square check box as a frame 1.5 units thick.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The outer contour is the same as the checked box's, so switching between the two at equal size
 * doesn't move the edge.
 */
function CheckBoxUncheckedSVG({ size = 18, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 18 18"
      color={color}
      testID="CheckboxUncheckedSVG"
      paths={[
        "M2.5 0.25H15.5A2.25 2.25 0 0 1 17.75 2.5V15.5A2.25 2.25 0 0 1 15.5 17.75H2.5A2.25 2.25 0 0 1 0.25 15.5V2.5A2.25 2.25 0 0 1 2.5 0.25ZM2.5 1.75H15.5A0.75 0.75 0 0 1 16.25 2.5V15.5A0.75 0.75 0 0 1 15.5 16.25H2.5A0.75 0.75 0 0 1 1.75 15.5V2.5A0.75 0.75 0 0 1 2.5 1.75Z",
      ]}
    />
  );
}

export { CheckBoxUncheckedSVG as CheckBoxUncheckedIcon, CheckBoxUncheckedSVG as default };
