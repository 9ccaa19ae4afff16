/*
 * Draws a tick that runs out through the gap in an open ring, so neither needs a hole.
 */
import { createIcon } from "../createIcon";

export const ApprovalsIcon = createIcon(
  "ApprovalsSVG",
  "iconPrimary",
  [
    {
      d: "M16.23 2.94L15.38 4.75A8 8 0 1 0 19.69 9.79L21.61 9.24A10 10 0 1 1 16.23 2.94ZM8.51 10.1L11.01 12.98L17.75 5.34L19.25 6.66L10.99 16.02L6.99 11.4Z",
    },
  ],
  { testID: "ApprovalsSVG" },
);
export default ApprovalsIcon;
