/*
 * Hands `Drawing` a rounded triangle with a bar and a dot inside it, in a 24 by 24 box. Because of
 * `||`, an undefined or empty `color` goes on as null, so `Drawing` gets a non-empty string or
 * null.
 */
import { Drawing, type IconProps } from "./Drawing";

function WarningSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color || null}
      paths={[
        "M20.17 17.33L13.72 4.23A2.2 2.2 0 0 0 9.78 4.23L3.33 17.33A2.2 2.2 0 0 0 5.3 20.5H18.2A2.2 2.2 0 0 0 20.17 17.33ZM12.38 4.89L18.83 17.99A0.7 0.7 0 0 1 18.2 19H5.3A0.7 0.7 0 0 1 4.67 17.99L11.12 4.89A0.7 0.7 0 0 1 12.38 4.89Z",
        "M12.5 14.42V9.08A0.75 0.75 0 1 0 11 9.08V14.42A0.75 0.75 0 1 0 12.5 14.42Z",
        "M10.73 16.82a1.02 1.02 0 1 0 2.04 0a1.02 1.02 0 1 0 -2.04 0Z",
      ]}
    />
  );
}

export { WarningSVG as WarningIcon, WarningSVG as default };
