/*
 * Draws a bar that narrows downwards over a round dot, with no disc behind them.
 */
import { createIcon } from "../createIcon";

export const ExclamationIcon = createIcon("ExclamationSVG", "iconPrimary", [
  {
    d: "M10.67 5.519A.5.5 0 0 1 11.17 5h2.66a.5.5 0 0 1 .5.519l-.311 8a.5.5 0 0 1-.5.481H11.481a.5.5 0 0 1-.5-.481ZM10.6 17.1a1.9 1.9 0 0 1 3.8 0a1.9 1.9 0 0 1-3.8 0Z",
  },
]);
export default ExclamationIcon;
