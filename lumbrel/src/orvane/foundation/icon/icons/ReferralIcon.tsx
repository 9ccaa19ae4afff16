/*
 * Draws a speech bubble with a heart in it; the heart fills again inside the bubble's hole, and
 * the last subpath hollows it out.
 */
import { createIcon } from "../createIcon";

export const ReferralIcon = createIcon("ReferralSVG", "iconPrimary", [
  {
    d: "M3 7A4 4 0 0 1 7 3H17a4 4 0 0 1 4 4V22l-4.7-3H7a4 4 0 0 1-4-4ZM5 15a2 2 0 0 0 2 2h9.884L19 18.351V7a2 2 0 0 0-2-2H7A2 2 0 0 0 5 7ZM7 9.87a2.87 2.87 0 0 1 4.948-1.979L12 7.84l.052.051a2.87 2.87 0 1 1 4.107 4.008L12 16.06L7.84 11.9A2.87 2.87 0 0 1 7 9.87ZM9.25 10.49L12 13.23l2.75-2.74A.873.873 0 0 0 13.5 9.27L12 10.4L10.5 9.27a.873.873 0 0 0-1.25 1.22Z",
    evenOdd: true,
  },
]);
export default ReferralIcon;
