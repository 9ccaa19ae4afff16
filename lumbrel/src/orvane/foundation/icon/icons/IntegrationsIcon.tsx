/*
 * Draws two plugs joined by an S-shaped cable, traced as one silhouette; the last two subpaths are
 * the holes in the plug bodies.
 */
import { createIcon } from "../createIcon";

export const IntegrationsIcon = createIcon(
  "IntegrationsSVG",
  "iconPrimary",
  [
    {
      d: "M2 5H3V3H5V5H7V3H9V5H10V11A2 2 0 0 1 8 13H7V16A2 2 0 0 0 11 16V8A4 4 0 1 1 19 8V11H20A2 2 0 0 1 22 13V19H21V21H19V19H17V21H15V19H14V13A2 2 0 0 1 16 11H17V8A2 2 0 1 0 13 8V16A4 4 0 1 1 5 16V13H4A2 2 0 0 1 2 11ZM8 7H4V11H8ZM20 13H16V17H20Z",
      evenOdd: true,
    },
  ],
  { testID: "IntegrationsSVG" },
);
export default IntegrationsIcon;
