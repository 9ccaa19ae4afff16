/*
 * Draws a single chevron pointing up, with its tip at x = 12.
 */
import { createIcon } from "../createIcon";

export const TableSortAscendIcon = createIcon("TableSortAscendSVG", "iconPrimary", [
  { d: "M4.8 14.79L12 7.59L19.21 14.79L17.79 16.21L12 10.42L6.21 16.21Z" },
]);
export default TableSortAscendIcon;
