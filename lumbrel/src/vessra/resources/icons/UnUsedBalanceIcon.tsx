import { useId } from "react";
import { Defs, G, Mask, Path, Rect, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

const drawStripes = () =>
  Array.from({ length: 48 }, (_, n) => `M${(8.44 * n - 74.9).toFixed(2)} 80.9l81.45 -81.45`).join("");

const stripes = /* @__PURE__ */ drawStripes(); // marked, so that a bundle without the bar leaves them out

type Props = {
  width?: number;
  height?: number;
  maskColor?: string | null;
  pathColor?: string | null;
  testId?: string;
};

/** The hatching of a bar. Without a width it fills the box that it stands in. */
function UnUsedBalanceSVG({ width, height = 48, maskColor, pathColor, testId = "unUsedBalanceSVG" }: Props) {
  const { colors } = useVessraTheme();
  const bar = useId();
  return (
    <Svg
      width={width ?? "100%"}
      height={height}
      viewBox="0 0 327 48"
      preserveAspectRatio="xMinYMin slice"
      fill="none"
      testID={testId}
    >
      <Defs>
        <Mask id={bar} maskUnits="userSpaceOnUse" x={0} y={0} width={327} height={height}>
          <Rect width={327} height={48} rx={8} fill={pathColor ?? colors.textWhite} />
        </Mask>
      </Defs>
      <G mask={`url(#${bar})`}>
        <Path d={stripes} stroke={maskColor ?? colors.basic} strokeWidth={2} />
      </G>
    </Svg>
  );
}

export { UnUsedBalanceSVG as UnUsedBalanceIcon, UnUsedBalanceSVG as default };
