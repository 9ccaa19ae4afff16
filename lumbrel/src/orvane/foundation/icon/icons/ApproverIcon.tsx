/*
 * Draws a person with a tick across the right shoulder, where the body's outline is broken.
 * Even-odd opens the head into a ring.
 */
import { createIcon } from "../createIcon";

export const ApproverIcon = createIcon("ApproverSVG", "iconPrimary", [
  {
    d: "M7 7A5 5 0 0 1 17 7a5 5 0 0 1-7.336 4.422C7.841 12.643 6.666 15.485 6.516 20H17.483c-.037-1.033-.135-1.949-.312-2.796l1.958-.408c.209 1.004.318 2.057.355 3.204H19.5v2H4.5V21c0-5.088 1.11-8.921 3.579-10.897A5 5 0 0 1 7 7ZM12 10a3 3 0 0 0 0-6a3 3 0 0 0 0 6ZM10.694 14.08l2.105 2.03l5.506-5.329l1.39 1.438L12.801 18.89L9.306 15.52Z",
    evenOdd: true,
  },
]);
export default ApproverIcon;
