/*
 * Draws an empty round check box with its own two paints, which the one-colour Drawing can't give.
 */
import { Circle, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";
import type { IconProps } from "./Drawing";

/**
 * The colour fills the disc; the grey ring stays fixed. Radius 19 plus half the line, 1, just
 * reaches the edge of the 40-unit box.
 */
function CheckBoxRoundUncheckedSVG({ size = 24, color }: IconProps) {
  const { colors } = useVessraTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 40 40" fill="none" testID="CheckBoxRoundUncheckedSVG">
      <Circle cx={20} cy={20} r={19} fill={color ?? colors.textWhite} stroke="#90929E" strokeWidth={2} />
    </Svg>
  );
}

export { CheckBoxRoundUncheckedSVG as CheckBoxRoundUncheckedIcon, CheckBoxRoundUncheckedSVG as default };
