/*
 * Draws a page with a cut corner above the letters PDF. Even-odd opens the P and the D, while the
 * page is a band that needs no hole.
 */
import { createIcon } from "../createIcon";

export const DocumentPdfIcon = createIcon("DocumentPdfSVG", "iconPrimary", [
  {
    d: "M6 22H2V7.596L7.596 2H18V14.5H16V4H8.424L4 8.424V20H6ZM9.8 15.7a2.1 2.1 0 0 1 2.1 2.1v.1A2.1 2.1 0 0 1 9.8 20H8.7v2H7.2V15.7ZM9.7 18.55a.7.7 0 0 0 0-1.4h-1v1.4ZM15.2 15.7h.1a2.4 2.4 0 0 1 2.4 2.4v1.5A2.4 2.4 0 0 1 15.3 22h-.1a2.433 2.433 0 0 1-.2-.008V22H12.8V15.7H15v.008a2.433 2.433 0 0 1 .2-.008ZM14.3 20.55h1a.9.9 0 0 0 .9-.9v-1.6a.9.9 0 0 0-.9-.9h-1ZM20.1 22H18.6V15.7h4v1.45H20.1v1.2h2.1V19.8H20.1Z",
    evenOdd: true,
  },
]);
export default DocumentPdfIcon;
