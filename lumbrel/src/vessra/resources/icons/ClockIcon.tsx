/*
 * Draws a clock at three: circles of radius 8 and 6.5 leave a rim 1.5 thick under even-odd
 * filling.
 */
import { Drawing } from "./Drawing";

function ClockSVG({ size = 20, fill }: { size?: number; fill?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fill}
      paths={[
        "M2 10a8 8 0 1 0 16 0a8 8 0 1 0 -16 0ZM3.5 10a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0Z",
        "M10.75 9.25V5H9.25V10.75H13.5V9.25Z",
      ]}
    />
  );
}

export { ClockSVG as ClockIcon, ClockSVG as default };
