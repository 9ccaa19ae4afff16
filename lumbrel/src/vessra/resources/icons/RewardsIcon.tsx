/*
 * Draws a gift box in strokes of 1.3: lid, body, two ribbon lines and bow. The body is left open
 * at the top, because the lid's lower edge at y 9.75 closes it.
 */
import { Drawing, type IconProps } from "./Drawing";

function RewardsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 21 21"
      color={color}
      strokeWidth={1.3}
      paths={[
        "M2.6 7.25H18.4A1 1 0 0 1 19.4 8.25V9.75H1.6V8.25A1 1 0 0 1 2.6 7.25Z",
        "M2.9 9.75V19.1A1.25 1.25 0 0 0 4.15 20.35H16.85A1.25 1.25 0 0 0 18.1 19.1V9.75",
        "M8.62 7.25V20.35M12.38 7.25V20.35",
        "M10.5 7.1C9.8 4.2 8.3 2 6.4 2C5 2 4.1 3 4.1 4.3C4.1 6.1 6.2 7.1 10.5 7.1C14.8 7.1 16.9 6.1 16.9 4.3C16.9 3 16 2 14.6 2C12.7 2 11.2 4.2 10.5 7.1Z",
      ]}
    />
  );
}

export { RewardsSVG as RewardsIcon, RewardsSVG as default };
