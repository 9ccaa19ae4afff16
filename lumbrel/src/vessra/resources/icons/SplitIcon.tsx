/*
 * Draws one stem that forks into two arrows pointing up. Stem, branches and heads are a single
 * contour, so moving one point bends the neighbouring parts with it; the stem is 1.5 wide, from x
 * 9.28 to 10.78.
 */
import type { SvgProps } from "~/platform/svg";
import { Drawing } from "./Drawing";

type Props = { size?: number; fillColor?: string | null; style?: SvgProps["style"] };

/**
 * An omitted `style` becomes an empty object, while null is passed on.
 */
function SplitSVG({ size = 20, fillColor, style = {} }: Props) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={fillColor}
      themeColor="basicSoft"
      style={style}
      paths={[
        "M5.78 1.97L2.28 5.47L3.34 6.53L5.03 4.84V7A3.98 3.98 0 0 0 5.95 9.64A7.59 7.59 0 0 0 7.69 11.06A6.02 6.02 0 0 1 8.88 11.97A1.44 1.44 0 0 1 9.28 13V20H10.78V13A1.44 1.44 0 0 1 11.18 11.97A6.02 6.02 0 0 1 12.37 11.06A7.59 7.59 0 0 0 14.11 9.64A3.98 3.98 0 0 0 15.03 7V4.84L16.72 6.53L17.78 5.47L14.28 1.97L10.78 5.47L11.84 6.53L13.53 4.84V7A2.45 2.45 0 0 1 12.96 8.68A6.22 6.22 0 0 1 11.55 9.8A7.35 7.35 0 0 0 10.06 10.96A3.49 3.49 0 0 0 10.03 11A4.33 4.33 0 0 0 9.27 10.32A256.74 256.74 0 0 1 7.72 9.26A2.85 2.85 0 0 1 6.69 7.98A2.83 2.83 0 0 1 6.53 7V4.84L8.22 6.53L9.28 5.47Z",
      ]}
    />
  );
}

export { SplitSVG as SplitIcon, SplitSVG as default };
