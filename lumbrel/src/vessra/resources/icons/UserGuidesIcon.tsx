/*
 * Draws a bitten apple above a rounded bar, in strokes of 1.5. The last path ends in a stroke only
 * 0.01 long, so what shows of it depends on the line caps.
 */
import { Drawing, type IconProps } from "./Drawing";

function UserGuidesSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 22 22"
      color={color}
      strokeWidth={1.5}
      paths={[
        "M12.2 4.4C13.7 3.6 15.3 3.7 16.3 4.7C18.5 6.9 17.3 11.4 14.8 13.5C13.9 14.2 13 13.8 12 13.8C11 13.8 10.1 14.2 9.2 13.5C7.6 12.2 6.5 9.9 6.4 7.8A2.1 2.1 0 0 0 9 4.2C10.1 3.6 11.2 3.9 12.2 4.4Z",
        "M12.2 4.4C12.2 3.2 12.8 2.1 14 1.6",
        "M4.1 15.4H17.9A2.5 2.5 0 0 1 17.9 20.4H4.1A2.5 2.5 0 0 1 4.1 15.4Z",
        "M5 17.9H14.1M17.25 17.9H17.26",
      ]}
    />
  );
}

export { UserGuidesSVG as UserGuidesIcon, UserGuidesSVG as default };
