/*
 * Draws a ringing bell from four paths: the body, the clapper below it, and an arc on either side
 * for the sound. The body's path holds an outer and an inner loop, which leave a wall 1.5 units
 * thick at the sides.
 */
import { Drawing, type IconProps } from "./Drawing";

function NotificationsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M9.25 1.5H10.75V3.3A5.25 5.25 0 0 1 15.25 8.5V12.33L16.75 14.13V15.75H3.25V14.13L4.75 12.33V8.5A5.25 5.25 0 0 1 9.25 3.3ZM13.75 12.87L14.9 14.25H5.1L6.25 12.87V8.5A3.75 3.75 0 0 1 13.75 8.5Z",
        "M12.75 16.5H7.25A2.75 2.75 0 1 0 12.75 16.5Z",
        "M1 7.52L2.5 7.68A6.85 6.85 0 0 1 5.34 2.81L4.46 1.59A8.35 8.35 0 0 0 1 7.52Z",
        "M17.5 7.68L19 7.52A8.35 8.35 0 0 0 15.54 1.59L14.66 2.81A6.85 6.85 0 0 1 17.5 7.68Z",
      ]}
    />
  );
}

export { NotificationsSVG as NotificationsIcon, NotificationsSVG as default };
