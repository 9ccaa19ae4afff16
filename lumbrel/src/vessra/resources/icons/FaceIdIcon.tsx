/*
 * Draws a face in lines between four corner brackets.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The outer lines run at 0.75 from the left and right edges, half of their thickness of 1.5, so
 * they touch the box's sides without being cut off.
 */
function FaceIdSVG({ size = 40, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 25"
      color={color}
      strokeWidth={1.5}
      paths={[
        "M0.75 6.12V3.12A1.5 1.5 0 0 1 2.25 1.62H5.25",
        "M18.75 1.62H21.75A1.5 1.5 0 0 1 23.25 3.12V6.12",
        "M23.25 19.62V22.62A1.5 1.5 0 0 1 21.75 24.12H18.75",
        "M5.25 24.12H2.25A1.5 1.5 0 0 1 0.75 22.62V19.62",
        "M6.75 7.62V9.87",
        "M17.25 7.62V9.87",
        "M12 7.62V12.12A2.25 2.25 0 0 1 9.75 14.37",
        "M7.5 17.88A7.5 7.5 0 0 0 16.5 17.88",
      ]}
    />
  );
}

export { FaceIdSVG as FaceIdIcon, FaceIdSVG as default };
