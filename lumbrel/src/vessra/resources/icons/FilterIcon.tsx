/*
 * Draws a funnel as an outline.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The second contour follows the first about 1.5 units inside it and is left empty by even-odd
 * filling. The spout's end is cut at a slant.
 */
function FilterSVG({ size = 28, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M2.25 3V3.9A1.7 1.7 0 0 0 2.65 5.02L7 10.27V19.2L13 16.86V10.27L17.35 5.02A1.7 1.7 0 0 0 17.75 3.9V3A1.75 1.75 0 0 0 16 1.25H4A1.75 1.75 0 0 0 2.25 3ZM3.75 3.9V3A0.25 0.25 0 0 1 4 2.75H16A0.25 0.25 0 0 1 16.25 3V3.9A0.24 0.24 0 0 1 16.19 4.06L11.5 9.73V15.84L8.5 17V9.73L3.81 4.06A0.24 0.24 0 0 1 3.75 3.9Z",
      ]}
    />
  );
}

export { FilterSVG as FilterIcon, FilterSVG as default };
