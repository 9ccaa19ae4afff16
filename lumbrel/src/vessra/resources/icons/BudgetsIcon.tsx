/*
 * Draws a pie in two parts, the smaller set apart on the left, each a path with an outer and an
 * inner contour.
 */
import { Drawing, type IconProps } from "./Drawing";

function BudgetsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M13 5H12.4V11.65L6.64 14.98L6.94 15.5A7 7 0 1 0 13 5ZM13.6 6.23V12.35L8.3 15.4A5.8 5.8 0 1 0 13.6 6.23Z",
        "M4.93 13.6L5.23 14.12L10.9 10.85V4.3H10.3A6.2 6.2 0 0 0 4.93 13.6ZM5.7 12.46L9.7 10.15V5.53A5 5 0 0 0 5.7 12.46Z",
      ]}
    />
  );
}

export { BudgetsSVG as BudgetsIcon, BudgetsSVG as default };
