/*
 * Draws a smiling face from a ring, two round eyes, a nose and a mouth. Only the ring has a hole,
 * so only it sets the even-odd flags.
 */
import { createIcon } from "../createIcon";

export const UserHappyIcon = createIcon("UserHappySVG", "iconPrimary", [
  {
    d: "M2.5 12.5A10 10 0 1 1 22.5 12.5A10 10 0 1 1 2.5 12.5ZM12.5 4.5A8 8 0 1 0 12.5 20.5A8 8 0 1 0 12.5 4.5Z",
    evenOdd: true,
    clipEvenOdd: true,
  },
  { d: "M7.5 10.25A1.25 1.25 0 1 1 10 10.25A1.25 1.25 0 1 1 7.5 10.25Z" },
  { d: "M15 10.25A1.25 1.25 0 1 1 17.5 10.25A1.25 1.25 0 1 1 15 10.25Z" },
  { d: "M11.5 8H13.5V13.5H10.5V11.5H11.5Z" },
  { d: "M9.25 13.47A3.6 3.6 0 0 0 15.75 13.47L17.55 14.33A5.6 5.6 0 0 1 7.45 14.33Z" },
]);
export default UserHappyIcon;
