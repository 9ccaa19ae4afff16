/*
 * Draws a drag handle: eight squares in two columns and four rows. Each is 3 units wide and the
 * next starts 5 further on. Drawing's own default box applies.
 */
import { Drawing, type IconProps } from "./Drawing";

function ReorderListItemSVG({ size = 20, color }: IconProps) {
  return (
    <Drawing
      size={size}
      color={color}
      themeColor="neutralStrong"
      paths={[
        "M9 1H6V4H9Z",
        "M14 1H11V4H14Z",
        "M9 6H6V9H9Z",
        "M14 6H11V9H14Z",
        "M9 11H6V14H9Z",
        "M14 11H11V14H14Z",
        "M9 16H6V19H9Z",
        "M14 16H11V19H14Z",
      ]}
    />
  );
}

export { ReorderListItemSVG as ReorderListItemIcon, ReorderListItemSVG as default };
