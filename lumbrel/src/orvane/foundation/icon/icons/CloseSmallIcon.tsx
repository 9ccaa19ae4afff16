/*
 * Draws a cross as one outline from 7.793 to 16.207, about half as wide as CloseIcon's.
 */
import { createIcon } from "../createIcon";

export const CloseSmallIcon = createIcon(
  "CloseSmallSVG",
  "iconPrimary",
  [
    {
      d: "M9.207 7.793L12 10.586l2.793-2.793l1.414 1.414L13.414 12l2.793 2.793l-1.414 1.414L12 13.414L9.207 16.207L7.793 14.793L10.586 12L7.793 9.207Z",
    },
  ],
  { testID: "CloseSmallSVG" },
);
export default CloseSmallIcon;
