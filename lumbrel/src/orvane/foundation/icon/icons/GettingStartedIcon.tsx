/*
 * Draws a play triangle inside a circle whose right half is solid and whose left half is five
 * dashes.
 */
import { createIcon } from "../createIcon";

/**
 * The last subpath is a smaller triangle, which even-odd filling turns into the play sign's hole.
 */
export const GettingStartedIcon = createIcon(
  "GettingStartedSVG",
  "iconPrimary",
  [
    {
      d: "M12 22V20A8 8 0 0 0 12 4V2A10 10 0 0 1 12 22ZM6.91 3.86A9.6 9.6 0 0 1 9.35 2.77L9.85 4.5A7.8 7.8 0 0 0 7.87 5.39ZM3.3 7.94A9.6 9.6 0 0 1 4.75 5.7L6.11 6.88A7.8 7.8 0 0 0 4.93 8.7ZM2.49 13.34A9.6 9.6 0 0 1 2.49 10.66L4.28 10.91A7.8 7.8 0 0 0 4.28 13.09ZM4.65 18.17A9.6 9.6 0 0 1 3.23 15.9L4.87 15.17A7.8 7.8 0 0 0 6.02 17.01ZM9.19 21.18A9.6 9.6 0 0 1 6.77 20.05L7.75 18.54A7.8 7.8 0 0 0 9.72 19.46ZM9 7L18 12L9 17ZM13.88 12L11 10.4V13.6Z",
      evenOdd: true,
    },
  ],
  { testID: "GettingStartedSVG" },
);
export default GettingStartedIcon;
