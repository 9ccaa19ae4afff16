/*
 * Draws a page with three text lines, hollowed by even-odd, and the edge of another behind it.
 */
import { createIcon } from "../createIcon";

export const DocumentsIcon = createIcon(
  "DocumentsSVG",
  "iconPrimary",
  [
    {
      d: "M8.6 2H17V18.1H4V6.6ZM15 4H9.43L6 7.43V16.1H15ZM10 6H13V8H10ZM8 9H13V11H8ZM8 12H13V14H8ZM21 9.5V22H9.5V20H19V9.5Z",
      evenOdd: true,
    },
  ],
  { testID: "DocumentsSVG" },
);
export default DocumentsIcon;
