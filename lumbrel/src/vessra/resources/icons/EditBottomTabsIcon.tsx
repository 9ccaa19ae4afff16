/*
 * Draws a tab bar with three dots and a circular arrow at its lower right.
 */
import { Drawing, type IconProps } from "./Drawing";

/**
 * The bar's outline is open from x 7.6 at the bottom to y 8.3 on the right, where the arrow sits.
 * Bar and arrow are both 1.4 thick; the dots stand 4.5 apart.
 */
function EditBottomTabsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M2.7 14.2H7.6A0.7 0.7 0 1 0 7.6 12.8H2.7A0.8 0.8 0 0 1 1.9 12V5.2A0.8 0.8 0 0 1 2.7 4.4H16.8A0.8 0.8 0 0 1 17.6 5.2V8.3A0.7 0.7 0 0 0 19 8.3V5.2A2.2 2.2 0 0 0 16.8 3H2.7A2.2 2.2 0 0 0 0.5 5.2V12A2.2 2.2 0 0 0 2.7 14.2Z",
        "M4.15 8.6a1.05 1.05 0 1 0 2.1 0a1.05 1.05 0 1 0 -2.1 0Z",
        "M8.65 8.6a1.05 1.05 0 1 0 2.1 0a1.05 1.05 0 1 0 -2.1 0Z",
        "M13.15 8.6a1.05 1.05 0 1 0 2.1 0a1.05 1.05 0 1 0 -2.1 0Z",
        "M18.9 10.9V13.9A0.7 0.7 0 0 1 18.2 14.6H15.2A0.7 0.7 0 1 1 15.2 13.2H16.01A2.7 2.7 0 1 0 15.74 17.07A0.7 0.7 0 1 1 16.64 18.14A4.1 4.1 0 1 1 17.5 12.86V10.9A0.7 0.7 0 0 1 18.9 10.9Z",
      ]}
    />
  );
}

export { EditBottomTabsSVG as EditBottomTabsIcon, EditBottomTabsSVG as default };
