/*
 * Draws a tilted tag with a dot in it; the dot takes iconPrimary, while the outline sets a literal
 * dark colour.
 */
import { createIcon } from "../createIcon";

export const SupportTicketIcon = createIcon("SupportTicketSVG", "iconPrimary", [
  { d: "M6.13 7.4A1.44 1.44 0 1 1 9.01 7.4A1.44 1.44 0 1 1 6.13 7.4Z" },
  {
    d: "M2.29 2.12H11.33L21.41 12.2L12.37 21.24L2.29 11.16ZM10.53 4.04H4.21V10.36L12.37 18.52L18.69 12.2Z",
    evenOdd: true,
    color: "#1C1B1B",
  },
]);
export default SupportTicketIcon;
