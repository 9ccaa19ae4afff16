/*
 * Draws a single chevron that points down, as one filled outline.
 */
import { createIcon } from "../createIcon";

export const TableSortDescendIcon = createIcon("TableSortDescendSVG", "iconPrimary", [
  { d: "M19.2 9.71L12 16.91L4.8 9.71L6.21 8.29L12 14.08L17.79 8.29Z" },
]);
export default TableSortDescendIcon;
