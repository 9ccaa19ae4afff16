/*
 * Draws a padlock from two paths. The first holds three loops: the outer contour, the opening
 * under the shackle and the inside of the body. The second is the keyhole. The test id is fixed,
 * so several locks on a screen share it.
 */
import { Drawing } from "./Drawing";

function LockSVG({ size = 18, fillColor }: { size?: number; fillColor?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 24"
      color={fillColor}
      themeColor="basicSoft"
      testID="LockSVG"
      paths={[
        "M3.17 9.2V6.31A5.65 5.65 0 0 1 14.47 6.31V9.2H14.64A2.67 2.67 0 0 1 17.31 11.87V20.66A2.67 2.67 0 0 1 14.64 23.33H3A2.67 2.67 0 0 1 0.33 20.66V11.87A2.67 2.67 0 0 1 3 9.2ZM4.51 9.2H13.14V6.31A4.32 4.32 0 0 0 4.51 6.31ZM14.64 10.53H3A1.34 1.34 0 0 0 1.66 11.87V20.66A1.34 1.34 0 0 0 3 22H14.64A1.34 1.34 0 0 0 15.98 20.66V11.87A1.34 1.34 0 0 0 14.64 10.53Z",
        "M9.48 17.7V14.85A0.66 0.66 0 0 0 8.15 14.85V17.7A0.66 0.66 0 1 0 9.48 17.7Z",
      ]}
    />
  );
}

export { LockSVG as LockIcon, LockSVG as default };
