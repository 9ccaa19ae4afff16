/*
 * Draws two outlined pie slices in a theme colour that depends on `disabled`.
 */
import { Dimensions } from "react-native";
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * Read once when the module loads, so a later change of the window has no effect. A width of 400
 * gives 32.
 */
const defaultSize = 0.08 * Dimensions.get("window").width;

function BudgetsSVG({ disabled = false, size = defaultSize }: { disabled?: boolean; size?: number }) {
  const { colors } = useVessraTheme();
  const stroke = disabled ? colors.basicSoft : colors.basic;
  // 0.955 is about 21 / 22, the proportions of the view box.
  return (
    <Svg width={size} height={0.955 * size} viewBox="0 0 22 21" fill="none">
      <Path
        d="M2.7708348754011487,12.45A6.5 6.5 0 0 1 8.399999999999999,2.6999999999999993L8.4 9.2Z"
        stroke={stroke}
        strokeWidth={1.75}
      />
      <Path
        d="M12.75,4.199999999999999A7.4 7.4 0 1 1 6.341412011995153,15.299999999999999L12.75 11.6Z"
        stroke={stroke}
        strokeWidth={1.75}
      />
    </Svg>
  );
}

export { BudgetsSVG as BudgetIcon, BudgetsSVG as default };
