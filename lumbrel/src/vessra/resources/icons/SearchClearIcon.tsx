/*
 * Draws a cross on a filled disc. The cross is painted in the theme's background colour and isn't
 * a hole, so it keeps that colour on other surfaces, and `color` changes the disc alone.
 */
import { Circle, Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";
import type { IconProps } from "./Drawing";

function SearchClearSVG({ size = 24, color }: IconProps) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Circle cx={12} cy={12} r={12} fill={color ?? colors.neutral} />
      <Path
        d="M12 10.94L8.16 7.1A0.75 0.75 0 0 0 7.1 8.16L10.94 12L7.1 15.84A0.75 0.75 0 1 0 8.16 16.9L12 13.06L15.84 16.9A0.75 0.75 0 0 0 16.9 15.84L13.06 12L16.9 8.16A0.75 0.75 0 0 0 15.84 7.1Z"
        fill={colors.background}
      />
    </Svg>
  );
}

export { SearchClearSVG as SearchClearIcon, SearchClearSVG as default };
