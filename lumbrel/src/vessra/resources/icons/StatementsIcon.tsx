/*
 * Draws two overlapping sheets in one path, the rear one at the upper right. Two bars on it stand
 * for text, 4 and 6.5 units long.
 */
import { Drawing, type IconProps } from "./Drawing";

function StatementsSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M4.75 8.25V1.25H13.91L17.75 5.09V17.25H15.25V18.75H1.25V8.25ZM6.25 8.94L7.41 10.75H15.25V15.75H16.25V5.71L13.29 2.75H6.25ZM13.75 17.25H2.75V9.75H4.99L6.59 12.25H13.75Z",
        "M12 4.25H8V5.75H12Z",
        "M14.5 7.25H8V8.75H14.5Z",
      ]}
    />
  );
}

export { StatementsSVG as StatementsIcon, StatementsSVG as default };
