/*
 * Draws a person inside a ring: a solid disc loses the area around the figure, then the insides of
 * the shoulders and the head.
 */
import { createIcon } from "../createIcon";

export const ProfileIcon = createIcon(
  "ProfileSVG",
  "iconPrimary",
  [
    {
      d: "M2 12A10 10 0 1 1 22 12A10 10 0 1 1 2 12ZM6.25 17.57A5.75 5.75 0 0 1 9.12 12.77A4 4 0 1 1 14.88 12.77A5.74 5.74 0 0 1 17.75 17.57A8 8 0 1 0 6.25 17.57ZM8.25 19.07A8.01 8.01 0 0 0 15.75 19.07V17.75A3.75 3.75 0 0 0 8.25 17.75ZM12 8A2 2 0 1 0 12 12A2 2 0 1 0 12 8Z",
      evenOdd: true,
    },
  ],
  { testID: "ProfileSVG" },
);
export default ProfileIcon;
