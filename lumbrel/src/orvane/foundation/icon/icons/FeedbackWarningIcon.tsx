/*
 * Draws a warning triangle with an exclamation mark over it; the mark comes second so that the
 * triangle doesn't cover it.
 */
import { createIcon } from "../createIcon";

export const FeedbackWarningIcon = createIcon(
  "FeedbackWarningSVG",
  "iconWarning",
  [
    { d: "M12.02 2.25L21.62 22.25H2.42Z" },
    {
      d: "M10.82 8.8H13.38L13.12 16.1H11.09ZM10.65 18.6A1.35 1.35 0 1 1 13.35 18.6A1.35 1.35 0 1 1 10.65 18.6Z",
      color: { token: "iconPrimary" },
    },
  ],
  { testID: "FeedbackWarningSVG" },
);
export default FeedbackWarningIcon;
