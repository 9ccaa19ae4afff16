/*
 * Draws an arrow upwards beside a pie with a slice missing. The arrow is one path; the pie's outer
 * and inner contours share the other.
 */
import { Drawing, type IconProps } from "./Drawing";

function BudgetLimitIncreaseSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M1.47 5.47L5 1.94L8.53 5.47L7.47 6.53L5.75 4.81V10.5H4.25V4.81L2.53 6.53Z",
        "M10.8 2.3H10.05V9.88L3.62 13.9L4.02 14.54A8 8 0 1 0 10.8 2.3ZM11.55 3.84V10.72L5.72 14.36A6.5 6.5 0 1 0 11.55 3.84Z",
      ]}
    />
  );
}

export { BudgetLimitIncreaseSVG as BudgetLimitIncreaseIcon, BudgetLimitIncreaseSVG as default };
