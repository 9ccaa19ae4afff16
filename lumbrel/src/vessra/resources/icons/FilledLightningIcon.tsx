/*
 * Draws a filled lightning bolt, by default in the theme's success colour. It looks the same after
 * a half turn about (10.25, 10), so its points must be moved in pairs.
 */
import { Drawing } from "./Drawing";

function FilledLightningSVG({ size = 20, fillColor }: { size?: number; fillColor?: string | null }) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fillColor}
      themeColor="success"
      paths={[
        "M13.64 0.87L12.48 8.3H15.5A0.75 0.75 0 0 1 16.09 9.51L8.19 19.71A0.75 0.75 0 0 1 6.86 19.13L8.02 11.7H5A0.75 0.75 0 0 1 4.41 10.49L12.31 0.29A0.75 0.75 0 0 1 13.64 0.87Z",
      ]}
    />
  );
}

export { FilledLightningSVG as FilledLightningIcon, FilledLightningSVG as default };
