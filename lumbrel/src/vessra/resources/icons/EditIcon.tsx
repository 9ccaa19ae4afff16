/*
 * Draws a slanted pencil.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * Three inner contours empty the tip, the shaft and the top end. The strips left between them are
 * the pencil's dividing lines, so moving one contour changes a line's thickness.
 */
function EditSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={color}
      paths={[
        "M4.57 14.47L3.23 19.35A0.75 0.75 0 0 0 4.15 20.27L9.03 18.93A0.75 0.75 0 0 0 9.36 18.74L18.76 9.33A2.75 2.75 0 0 0 18.76 5.44L18.06 4.74A2.75 2.75 0 0 0 14.17 4.74L4.76 14.14A0.75 0.75 0 0 0 4.57 14.47ZM5.02 18.48L7.39 17.83L5.67 16.11ZM6.35 14.67L13.49 7.53L15.97 10.01L8.83 17.15ZM17.03 8.94L17.7 8.27A1.25 1.25 0 0 0 17.7 6.51L16.99 5.8A1.25 1.25 0 0 0 15.23 5.8L14.56 6.47Z",
      ]}
    />
  );
}

export { EditSVG as EditIcon, EditSVG as default };
