/*
 * Draws a wide, shallow arrow pointing down, with rounded ends, by default in the theme's neutral
 * colour.
 */
import { Drawing } from "./Drawing";

/**
 * Sides in another ratio than 41 to 12 don't stretch the arrow: it is scaled to fit and centred.
 */
function ExpandCollapseArrowSVG({
  width = 41,
  height = 12,
  color,
}: {
  width?: number;
  height?: number;
  color?: string | null;
}) {
  return (
    <Drawing
      width={width}
      height={height}
      viewBox="0 0 41 12"
      color={color}
      themeColor="neutral"
      paths={[
        "M20.5 6.43L3.88 1.22A2.6 2.6 0 0 0 2.32 6.18L19.72 11.63A2.6 2.6 0 0 0 21.28 11.63L38.68 6.18A2.6 2.6 0 1 0 37.12 1.22Z",
      ]}
    />
  );
}

export { ExpandCollapseArrowSVG as ExpandCollapseArrowIcon, ExpandCollapseArrowSVG as default };
