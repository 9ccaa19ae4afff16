/*
 * Draws a door frame open on the right and an arrow passing out through the gap.
 */
import { createIcon } from "../createIcon";

export const SignOutIcon = createIcon(
  "SignOutSVG",
  "iconPrimary",
  [
    { d: "M2 2H15V7H13V4H4V20H13V17H15V22H2Z" },
    { d: "M16.7 7.29L21.41 12L16.7 16.71L15.29 15.3L17.58 13H9V11H17.58L15.29 8.7Z" },
  ],
  { testID: "SignOutSVG" },
);
export default SignOutIcon;
