/*
 * Draws a warning triangle with an exclamation mark in a second colour.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

type Props = { width?: number; height?: number; warningInnerColor?: string | null; warningOuterColor?: string | null };

/**
 * The inner colour paints the triangle, by default in the theme's warning colour, and the outer
 * colour paints the mark. The triangle must come first, as later shapes are painted over earlier
 * ones.
 */
function FilledWarningSVG({ width = 20, height = 20, warningInnerColor, warningOuterColor }: Props) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={width} height={height} viewBox="0 0 20 20" fill="none">
      <Path
        d="M17.72 14.79A1.5 1.5 0 0 1 16.4 17H3.6A1.5 1.5 0 0 1 2.28 14.79L8.68 2.79A1.5 1.5 0 0 1 11.32 2.79Z"
        fill={warningInnerColor ?? colors.warning}
      />
      <Path
        d="M10.63 6.75V10.41A0.63 0.63 0 0 1 9.37 10.41V6.75A0.63 0.63 0 1 1 10.63 6.75ZM9.14 13.27a0.86 0.86 0 1 0 1.72 0a0.86 0.86 0 1 0 -1.72 0Z"
        fill={warningOuterColor ?? colors.basic}
      />
    </Svg>
  );
}

export { FilledWarningSVG as FilledWarningIcon, FilledWarningSVG as default };
