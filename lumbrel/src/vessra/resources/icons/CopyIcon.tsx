/*
 * Draws two overlapping sheets, the front one stroked and the back one a filled edge.
 */
import { Path, Rect, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";
import type { TestableIconProps } from "./Drawing";

/**
 * Drawing either strokes or fills its whole list of paths, so this mix is built by hand with one
 * paint for both. The front sheet's inside stays clear through the canvas's fill of none.
 */
function CopySVG({ size = 24, color, testID = "CopySVG" }: TestableIconProps) {
  const { colors } = useVessraTheme();
  const paint = color ?? colors.basic;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" testID={testID}>
      <Rect x={5.75} y={4.75} width={10.5} height={13.5} rx={1} stroke={paint} strokeWidth={1.5} />
      <Path
        d="M2 3.25V15.25A0.75 0.75 0 0 0 3.5 15.25V3.25A0.75 0.75 0 0 1 4.25 2.5H13.25A0.75 0.75 0 0 0 13.25 1H4.25A2.25 2.25 0 0 0 2 3.25Z"
        fill={paint}
      />
    </Svg>
  );
}

export { CopySVG as CopyIcon, CopySVG as default };
