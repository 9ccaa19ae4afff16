/*
 * Draws two chevrons back to back, one pointing up above one pointing down.
 */
import { createIcon } from "../createIcon";

export const TableSortIcon = createIcon("TableSortSVG", "iconPrimary", [
  { d: "M4.8 9.3L12 2.09L19.21 9.29L17.79 10.71L12 4.92L6.21 10.71Z" },
  { d: "M4.8 14.7L12 21.91L19.21 14.71L17.79 13.29L12 19.08L6.21 13.29Z" },
]);
export default TableSortIcon;
