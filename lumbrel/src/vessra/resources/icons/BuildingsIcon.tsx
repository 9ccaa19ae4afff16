/*
 * Draws two buildings, one partly behind the other, with short bars for windows.
 */
import { Drawing } from "./Drawing";

/**
 * The first path holds two rectangles: even-odd filling leaves the inner one empty, so the front
 * wall is 1.5 units thick.
 */
function BuildingsSVG({ size = 32, fill }: { size?: number; fill?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fill}
      paths={[
        "M1.25 6.25H11.75V19.75H1.25ZM2.75 7.75H10.25V18.25H2.75Z",
        "M18.75 0.25H8.25V6.25H9.75V1.75H17.25V18.25H11.75V19.75H18.75Z",
        "M7 9.25H2.5V10.75H7Z",
        "M6 12.25H2.5V13.75H6Z",
        "M11 15.25H7V16.75H11Z",
        "M13 3.25H9V4.75H13Z",
        "M17.5 8.25H13V9.75H17.5Z",
        "M17.5 11.25H14V12.75H17.5Z",
      ]}
    />
  );
}

export { BuildingsSVG as BuildingsIcon, BuildingsSVG as default };
