/*
 * Draws a rising zigzag arrow over a base line. The line spans x 0.5 to 19.5 and is 1.5 thick, its
 * upper edge at y 18.
 */
import { Drawing, type IconProps } from "./Drawing";

function SpendInsightsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      testID="SpendInsightsSVG"
      paths={[
        "M12.02 1.87L17.84 0.45L19.33 6.11L17.87 6.49L17.03 3.29L12.22 13.48L9.08 10.34L4.98 15.84L0.67 11.53L1.73 10.47L4.82 13.56L8.92 8.06L11.78 10.92L15.74 2.5L12.38 3.33Z",
        "M19.5 18H0.5V19.5H19.5Z",
      ]}
    />
  );
}

export { SpendInsightsSVG as SpendInsightsIcon, SpendInsightsSVG as default };
