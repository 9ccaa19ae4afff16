/*
 * Draws a shining light bulb with one colour for its glass and another for its lines.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

type Props = { size?: number; bulbLineColor?: string | null; bulbFillColor?: string | null };

/**
 * Outline, base and rays share one line style, so they change together. The second path joins the
 * base line and seven rays; there is no ray straight down, where the base is.
 */
function FilledLightBulbSVG({ size = 20, bulbLineColor, bulbFillColor }: Props) {
  const { colors } = useVessraTheme();
  const line = {
    stroke: bulbLineColor ?? colors.basic,
    strokeWidth: 1.5,
    strokeLinecap: "round",
    strokeLinejoin: "round",
  } as const;
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20" fill="none">
      <Path d="M8.75 16.25V14.84A5 5 0 1 1 11.25 14.84V16.25Z" fill={bulbFillColor ?? colors.warning} {...line} />
      <Path
        d="M8.75 18.75H11.25M10 2.5L10 1.25M2.5 10L1.25 10M17.5 10L18.75 10M4.7 4.7L3.81 3.81M15.3 4.7L16.19 3.81M4.7 15.3L3.81 16.19M15.3 15.3L16.19 16.19"
        {...line}
      />
    </Svg>
  );
}

export { FilledLightBulbSVG as FilledLightBulbIcon, FilledLightBulbSVG as default };
