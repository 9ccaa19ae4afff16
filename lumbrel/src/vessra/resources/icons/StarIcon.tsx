/*
 * Draws the outline of a five-pointed star. One path holds two loops of ten corners, and the gap
 * between them is the line's thickness.
 */
import { Drawing, type IconProps } from "./Drawing";

function StarSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M10 0.3L12.79 6.76L19.8 7.42L14.52 12.07L16.05 18.93L10 15.35L3.95 18.93L5.48 12.07L0.2 7.42L7.21 6.76ZM10 3.83L11.83 8.08L16.44 8.51L12.97 11.57L13.98 16.08L10 13.72L6.02 16.08L7.03 11.57L3.56 8.51L8.17 8.08Z",
      ]}
    />
  );
}

export { StarSVG as StarIcon, StarSVG as default };
