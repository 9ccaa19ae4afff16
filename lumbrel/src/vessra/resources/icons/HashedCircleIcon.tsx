/*
 * Draws a small hatched circle at a fixed 10 by 10.
 */
import { Circle, Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * The order matters: the first ring covers radius 3.5 to 5, the second hides 4.25 to 5 with the
 * background colour, and the hatching goes on top, its ends reaching slightly past the ring that
 * remains.
 */
function HashedCircleSVG({ color }: { color?: string | null }) {
  const { colors } = useVessraTheme();
  const paint = color ?? colors.basic;
  return (
    <Svg width={10} height={10} viewBox="0 0 10 10" fill="none">
      <Circle cx={5} cy={5} r={4.25} fill={colors.background} stroke={paint} strokeWidth={1.5} />
      <Circle cx={5} cy={5} r={4.625} stroke={colors.background} strokeWidth={0.75} />
      <Path d="M1 7L7 1M3 9L9 3" stroke={paint} />
    </Svg>
  );
}

export { HashedCircleSVG as HashedCircleIcon, HashedCircleSVG as default };
