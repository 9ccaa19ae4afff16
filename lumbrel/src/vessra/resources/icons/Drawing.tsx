import { Path, Svg, type SvgProps } from "~/platform/svg";
import type { ColorToken } from "../../../orvane/foundation/color/tokens";
import { useVessraTheme } from "../../theme/vessraTheme";

/** A colour that isn't given, or null, is the theme's. */
export type IconProps = { size?: number; color?: string | null };
export type TestableIconProps = IconProps & { testID?: string };

type DrawingProps = Pick<SvgProps, "viewBox" | "preserveAspectRatio" | "style" | "testID"> & {
  /** The canvas is square, unless it has a width and a height. */
  size?: number;
  width?: number;
  height?: number | "100%";
  color?: string | null;
  themeColor?: ColorToken;
  /** Outlines to fill, or lines to stroke when there is a `strokeWidth`. */
  paths: readonly string[];
  strokeWidth?: number;
};

/** A drawing in one colour: the caller's or the theme's. */
export function Drawing({
  size,
  width = size,
  height = size,
  color,
  themeColor = "basic",
  paths,
  strokeWidth,
  ...canvas
}: DrawingProps) {
  const { colors } = useVessraTheme();
  const paint = color ?? colors[themeColor];
  const look = strokeWidth
    ? ({ stroke: paint, strokeWidth, strokeLinecap: "round", strokeLinejoin: "round" } as const)
    : ({ fill: paint, fillRule: "evenodd" } as const);
  return (
    <Svg width={width} height={height} fill="none" {...canvas}>
      {paths.map((d) => (
        <Path key={d} d={d} {...look} />
      ))}
    </Svg>
  );
}
