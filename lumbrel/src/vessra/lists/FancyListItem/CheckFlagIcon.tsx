/*
 * Draws a filled triangle across the top right corner of a square, with a circled tick on it, in
 * the theme's colours unless the caller passes its own.
 */
import { useId } from "react";
import { Circle, ClipPath, Defs, G, Path, Rect, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

type CheckFlagIconProps = { fill?: string; stroke?: string; size?: number; testID?: string };

/** A check mark on the corner of a row. */
export function CheckFlagIcon({ fill, stroke, size = 64, testID = "CheckFlagSVG" }: CheckFlagIconProps) {
  const { colors } = useVessraTheme();
  // Every flag on the page needs its own clip path id, because url(#…) looks the id up in the
  // whole document.
  const corner = useId();
  const line = { stroke: stroke ?? colors.background, strokeWidth: 2 };
  return (
    <Svg width={size} height={size} fill="none" testID={testID}>
      <Defs>
        <ClipPath id={corner}>
          <Rect width={64} height={64} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${corner})`}>
        <Path d="M63 0H0L64 64V1A1 1 0 0 0 63 0Z" fill={fill ?? colors.inactive} />
        <Circle cx={45} cy={19} r={9} {...line} />
        <Path d="M40.366 19.244L43.293 22.171L49.146 16.317" {...line} />
      </G>
    </Svg>
  );
}
