/*
 * Draws a suitcase with a handle and two straps.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * One path does it: the inner contours cut out the handle's opening and three panels, and the
 * 1.5-unit strips left between the panels are the straps.
 */
function CorvenaTravelSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M6.25 5.25V3A1.75 1.75 0 0 1 8 1.25H12A1.75 1.75 0 0 1 13.75 3V5.25H17.25A1.5 1.5 0 0 1 18.75 6.75V17.25A1.5 1.5 0 0 1 17.25 18.75H2.75A1.5 1.5 0 0 1 1.25 17.25V6.75A1.5 1.5 0 0 1 2.75 5.25ZM7.75 5.25H12.25V3A0.25 0.25 0 0 0 12 2.75H8A0.25 0.25 0 0 0 7.75 3ZM13.25 6.75H6.75V17.25H13.25ZM14.75 17.25V6.75H17.25V17.25ZM2.75 6.75H5.25V17.25H2.75Z",
      ]}
    />
  );
}

export { CorvenaTravelSVG as CorvenaTravelIcon, CorvenaTravelSVG as default };
