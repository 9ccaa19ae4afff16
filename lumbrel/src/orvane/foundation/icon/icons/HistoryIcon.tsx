/*
 * Draws clock hands inside a ring left open on its left side, with an anticlockwise arrow corner
 * at the upper left.
 */
import { createIcon } from "../createIcon";

export const HistoryIcon = createIcon("HistorySVG", "iconPrimary", [
  {
    d: "M12 2a10 10 0 0 1 0 20c-5.051 0-9.227-3.744-9.904-8.608l1.981-.278C4.619 17.005 7.96 20 12 20A8 8 0 0 0 12 4A8.009 8.009 0 0 0 5.07 8H8.5v2H2V3.5H4V5.999C5.824 3.571 8.729 2 12 2ZM13 6v5.834l3.014 1.809l-1.028 1.714L11 12.966V6Z",
  },
]);
export default HistoryIcon;
