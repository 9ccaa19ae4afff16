/*
 * Draws a padlock whose first path holds the outer contour, the opening of the shackle and the
 * inside of the body. Lines are 1.5 units thick, as is the upright bar for the keyhole.
 */
import { Drawing, type IconProps } from "./Drawing";

function LoginOptionsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M6.25 7.25V5A3.75 3.75 0 1 1 13.75 5V7.25H15A1.75 1.75 0 0 1 16.75 9V17A1.75 1.75 0 0 1 15 18.75H5A1.75 1.75 0 0 1 3.25 17V9A1.75 1.75 0 0 1 5 7.25ZM7.75 7.25H12.25V5A2.25 2.25 0 1 0 7.75 5ZM15.25 9A0.25 0.25 0 0 0 15 8.75H5A0.25 0.25 0 0 0 4.75 9V17A0.25 0.25 0 0 0 5 17.25H15A0.25 0.25 0 0 0 15.25 17Z",
        "M10.75 11H9.25V15H10.75Z",
      ]}
    />
  );
}

export { LoginOptionsSVG as LoginOptionsIcon, LoginOptionsSVG as default };
