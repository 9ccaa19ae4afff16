/*
 * Draws a box, open at the upper right, with an arrow leaving there.
 */
import { createIcon } from "../createIcon";

export const ExternalLinkIcon = createIcon("ExternalLinkSVG", "iconPrimary", [
  { d: "M13.5 7H4V20H17V11.5h2V22H2V5H13.5ZM15.5 2H22V8.5H20V5.414l-9.793 9.793L8.793 13.793L18.586 4H15.5Z" },
]);
export default ExternalLinkIcon;
