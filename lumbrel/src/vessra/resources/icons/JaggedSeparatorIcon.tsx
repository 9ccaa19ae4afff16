/*
 * Draws a strip as wide as the window, with a zigzag upper edge. Fill and outline come from the
 * theme unless the caller gives colours.
 */
import { Path, Svg, type SvgProps } from "~/platform/svg";
import { windowSize } from "~/platform/windowSize";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * Read once when the module loads, so a later change of window size doesn't reach the strip.
 */
const { width } = windowSize();

type Props = { color?: string | null; borderColor?: string | null; style?: SvgProps["style"] };

/**
 * The height follows the width: a window of 400 gives 22.8.
 */
function JaggedSeparatorSVG({ color, borderColor, style }: Props) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={width} height={0.057 * width} viewBox="0 0 377 21" fill="none" style={style}>
      <Path
        d="M.5 20.5V1.4L19.3 15.4L38.1 1.4L56.9 15.4L75.7 1.4L94.5 15.4L113.3 1.4L132.1 15.4L150.9 1.4L169.7 15.4L188.5 1.4L207.3 15.4L226.1 1.4L244.9 15.4L263.7 1.4L282.5 15.4L301.3 1.4L320.1 15.4L338.9 1.4L357.7 15.4L376.5 1.4V20.5Z"
        fill={color ?? colors.background}
        stroke={borderColor ?? colors.neutralSoft}
      />
    </Svg>
  );
}

export { JaggedSeparatorSVG as JaggedSeparatorIcon, JaggedSeparatorSVG as default };
