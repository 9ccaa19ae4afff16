/*
 * Draws a receipt with a jagged foot, its edges two loops in one path. Of the three bars for text,
 * the first is 4 units long and the others 6.
 */
import { Drawing, type IconProps } from "./Drawing";

function TransactionsSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M16.75 0.25H3.25V19.26L5.97 17.08L8 18.91L10 17.11L12 18.91L14.03 17.08L16.75 19.26ZM4.75 1.75V16.14L6.03 15.12L8 16.89L10 15.09L12 16.89L13.97 15.12L15.25 16.14V1.75Z",
        "M11 4.25H7V5.75H11Z",
        "M13 7.55H7V9.05H13Z",
        "M13 10.85H7V12.35H13Z",
      ]}
    />
  );
}

export { TransactionsSVG as TransactionsIcon, TransactionsSVG as default };
