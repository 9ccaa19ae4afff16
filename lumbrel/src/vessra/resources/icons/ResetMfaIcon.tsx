/*
 * Draws an open circle with an arrowhead that turns anticlockwise. The upper arc with the head and
 * the lower arc are two loops in a single path.
 */
import { Drawing, type IconProps } from "./Drawing";

function ResetMfaSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M16.39 9.84H17.95A7.8 7.8 0 0 0 2.35 9.85V9.92L1.1 8.67L0 9.77L3.11 12.88L6.22 9.77L5.12 8.67L3.91 9.88V9.85A6.24 6.24 0 0 1 16.39 9.84ZM5.97 14.49L4.93 15.65A7.8 7.8 0 0 0 17.95 9.85H16.39A6.24 6.24 0 0 1 5.97 14.49Z",
      ]}
    />
  );
}

export { ResetMfaSVG as ResetMfaIcon, ResetMfaSVG as default };
