/*
 * Draws an upward arrow rising out of a tray open at the top.
 */
import { createIcon } from "../createIcon";

export const ExportIcon = createIcon("ExportSVG", "iconPrimary", [
  { d: "M5 14v5H19V14h2v7H3V14ZM13 17H11V6.414L8.707 8.707L7.293 7.293L12 2.586l4.707 4.707L15.293 8.707L13 6.414Z" },
]);
export default ExportIcon;
