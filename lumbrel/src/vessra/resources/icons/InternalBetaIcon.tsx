/*
 * Draws a ringed i. The radii 8.75 and 7.25 leave a ring 1.5 units thick, the same width as the
 * square dot and the stem.
 */
import { Drawing, type IconProps } from "./Drawing";

function InternalBetaSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M1.25 10a8.75 8.75 0 1 0 17.5 0a8.75 8.75 0 1 0 -17.5 0ZM2.75 10a7.25 7.25 0 1 0 14.5 0a7.25 7.25 0 1 0 -14.5 0Z",
        "M10.75 6.5H9.25V8H10.75Z",
        "M10.75 9H9.25V14H10.75Z",
      ]}
    />
  );
}

export { InternalBetaSVG as InternalBetaIcon, InternalBetaSVG as default };
