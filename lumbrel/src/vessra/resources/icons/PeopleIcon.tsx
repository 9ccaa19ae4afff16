/*
 * Draws a smiling face straight on Svg, since the eyes take a fill and a stroke that can differ in
 * colour.
 */
import { Circle, Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";
import type { IconProps } from "./Drawing";

/**
 * Both circles of the ring turn the same way, so only the even-odd rule keeps the middle empty.
 * The strings serve as React keys too and must differ.
 */
const faceAndSmile = [
  "M1.25 10a8.75 8.75 0 1 0 17.5 0a8.75 8.75 0 1 0 -17.5 0ZM2.75 10a7.25 7.25 0 1 0 14.5 0a7.25 7.25 0 1 0 -14.5 0Z",
  "M8.11 12.72A4.06 4.06 0 0 1 6.71 11.15A0.75 0.75 0 0 0 5.39 11.85A5.53 5.53 0 0 0 7.3 13.98A5.12 5.12 0 0 0 12.7 13.98A5.53 5.53 0 0 0 14.61 11.85A0.75 0.75 0 0 0 13.29 11.15A4.06 4.06 0 0 1 11.89 12.72A3.62 3.62 0 0 1 8.11 12.72Z",
];

/** The eyes keep a pupil in the theme's colour, whatever colour the face has. */
function PeopleSVG({ size = 26, color }: IconProps) {
  const { colors } = useVessraTheme();
  // Null counts as missing here. Without a `color`, pupil and rim look alike.
  const paint = color ?? colors.basic;
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20" fill="none">
      {faceAndSmile.map((d) => (
        <Path key={d} d={d} fill={paint} fillRule="evenodd" />
      ))}
      {[7.25, 12.75].map((x) => (
        <Circle key={x} cx={x} cy={7.75} r={0.5} fill={colors.basic} stroke={paint} strokeWidth={0.5} />
      ))}
    </Svg>
  );
}

export { PeopleSVG as PeopleIcon, PeopleSVG as default };
