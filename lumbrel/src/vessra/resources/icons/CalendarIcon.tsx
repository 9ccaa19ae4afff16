/*
 * Draws a calendar sheet with two binding rings and a fixed day number, 14.
 */
import { Drawing } from "./Drawing";

/**
 * Rings and digits are separate paths because they overlap other shapes: joined in one even-odd
 * path, the overlaps would turn into holes.
 */
function CalenderSVG({ size = 20, fill }: { size?: number; fill?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fill}
      paths={[
        "M2.25 2.25H17.75A1 1 0 0 1 18.75 3.25V17.75A1 1 0 0 1 17.75 18.75H2.25A1 1 0 0 1 1.25 17.75V3.25A1 1 0 0 1 2.25 2.25ZM2.75 3.75H17.25V17.25H2.75Z",
        "M6.75 1H5.25V5H6.75Z",
        "M14.75 1H13.25V5H14.75Z",
        "M18 6.25H2V7.75H18Z",
        "M6.25 9.25H7.75V15H6.25V10.75H5V9.25Z",
        "M9 14.25H5V15.75H9Z",
        "M11.75 12.25V9.25H10.25V13.75H14V12.25Z",
        "M14.75 9.25H13.25V15.75H14.75Z",
      ]}
    />
  );
}

export { CalenderSVG as CalendarIcon, CalenderSVG as default };
