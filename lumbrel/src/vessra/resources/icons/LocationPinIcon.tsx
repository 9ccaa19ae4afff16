/*
 * Draws a map pin, with the drop and the circle of radius 2.2 inside it in one path. The default
 * size equals the box, so one unit is one pixel.
 */
import { Drawing } from "./Drawing";

function LocationPinSVG({
  width = 12,
  height = 16,
  fillColor,
}: {
  width?: number;
  height?: number;
  fillColor?: string | null;
}) {
  return (
    <Drawing
      width={width}
      height={height}
      viewBox="0 0 12 16"
      color={fillColor}
      themeColor="danger"
      paths={[
        "M6 16C4.6 13.5 0.5 9.4 0.5 5.6A5.5 5.5 0 1 1 11.5 5.6C11.5 9.4 7.4 13.5 6 16ZM3.8 5.6a2.2 2.2 0 1 0 4.4 0a2.2 2.2 0 1 0 -4.4 0Z",
      ]}
    />
  );
}

export { LocationPinSVG as LocationPinIcon, LocationPinSVG as default };
