/*
 * Draws a door frame with an arrow leaving it. The frame is open on the right between y 5 and 15,
 * where the arrow passes.
 */
import { Drawing, type IconProps } from "./Drawing";

function LogoutSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M14.25 2.75V5H15.75V1.25H2.25V18.75H15.75V15H14.25V17.25H3.75V2.75Z",
        "M16.14 6.07L19.99 10L16.14 13.93L15.06 12.87L17.15 10.75H10V9.25H17.15L15.06 7.13Z",
      ]}
    />
  );
}

export { LogoutSVG as LogoutIcon, LogoutSVG as default };
